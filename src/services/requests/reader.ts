import { amountText, readAmount } from '../values/amounts.ts';

/**
 * Reads one kind of value. What the services send was once typed into forms and spreadsheets: numbers where
 * names are meant, "null" as a word, a null between good rows. A reader cleans that up when the reply arrives:
 *
 * ```ts
 * export const note = record({ TITLE: text, LINKS: list(text), AUTHOR: optional(text) });
 * export type Note = ValueOf<typeof note>;
 * ```
 *
 * A record also keeps the fields that its reader doesn't name. What the reader has changed goes back to the
 * service as it came, see `asItCame`.
 */
export interface Kind<Value> {
  /** Gives the cleaned value, or nothing if there is none. */
  read(this: void, value: unknown): Value | undefined;
  /**
   * Gives what a record holds if the value is missing. Without this function, a record that lacks the value
   * is dropped, unless the field is optional.
   */
  absent?: () => Value;
  /** Gives the spelling by which two values are compared. Without this function, the trimmed text serves. */
  plain?(this: void, value: unknown): string;
}

interface Optional<Value> extends Kind<Value> {
  isOptional: true;
}

export type ValueOf<SomeKind> = SomeKind extends Kind<infer Value> ? Value : never;

/** A record as a service may send it, before it is read. */
export type Unread<Of> = Partial<Record<keyof Of, unknown>>;

type Fields = Record<string, Kind<unknown>>;
type OptionalKey<Of extends Fields> = {
  [Key in keyof Of]: Of[Key] extends Optional<unknown> ? Key : never;
}[keyof Of];
type Simplified<Type> = { [Key in keyof Type]: Type[Key] };

export type RecordOf<Of extends Fields> = Simplified<
  { [Key in Exclude<keyof Of, OptionalKey<Of>>]: ValueOf<Of[Key]> } & {
    [Key in OptionalKey<Of>]?: ValueOf<Of[Key]>;
  }
>;

interface RecordKind<Of extends Fields> extends Kind<RecordOf<Of>> {
  /** Gives a record whose fields are empty, without the optional ones. */
  blank(): Pick<RecordOf<Of>, Exclude<keyof Of, OptionalKey<Of>>>;
  readonly fields: Of;
}

/** Anything that knows the kind of each member of a record, such as its reader. */
export interface Known {
  readonly fields: Readonly<Record<string, Kind<unknown>>>;
}

/**
 * Whether a stored record has the values that were sent, in any spelling: `holds(customer, stored, sent)`.
 * Without `names` it compares the declared members, so declare each one that tells two records apart.
 */
export function holds(
  { fields }: Known,
  stored: object | undefined,
  sent: object,
  names?: readonly string[],
): boolean {
  const proofs = names ?? Object.keys(sent).filter((name) => name in fields);
  return (
    !!proofs.length &&
    proofs.every((name) => isAlike(fields[name], valueIn(stored, name), valueIn(sent, name)))
  );
}

export const valueIn = (record: object | undefined, name: string) =>
  record && (Reflect.get(record, name) as unknown);

const isAbsent = (value: unknown) =>
  value == null || value === '' || value === 'null' || value === 'undefined';

function asText(value: unknown): string | undefined {
  if (isAbsent(value)) return undefined;
  if (typeof value === 'string') return value;
  return typeof value === 'number' || typeof value === 'boolean' ? String(value) : undefined;
}

/** Whether two values of a kind mean the same, however they are spelt. */
export const isAlike = (kind: Kind<unknown> | undefined, one: unknown, other: unknown) =>
  plainOf(kind, one) === plainOf(kind, other);

function plainOf(kind: Kind<unknown> | undefined, value: unknown): string {
  if (kind?.plain) return kind.plain(value);
  return value && typeof value === 'object' ? JSON.stringify(value) : (asText(value)?.trim() ?? '');
}

/** An amount of 0 counts as a missing one. */
const plainAmount = (value: unknown) => amountText(asText(value)).replace(/^0$/, '');

const isNumeric = (value: unknown) =>
  (typeof value === 'number' || (typeof value === 'string' && !!value.trim())) &&
  Number.isFinite(Number(value));

/** For names, remarks, and ids that are only shown. Numbers become texts, and a missing value is empty. */
export const text: Kind<string> = { read: asText, absent: () => '' };

/** For an id that is compared or sent. A number stays a number. */
export const id: Kind<string | number> = {
  read: (value) => (typeof value === 'number' ? value : asText(value)),
  absent: () => '',
};

/** An amount, as a number or a text. "3,85,000" and "500 Rs" are understood, and any other text stays. */
export const amount: Kind<number | string> = {
  read(value) {
    if (isNumeric(value)) return value as number | string;
    const written = asText(value);
    return written && (readAmount(written) ?? written);
  },
  absent: () => '',
  plain: plainAmount,
};

/** An amount, or a size, that stays as it was typed. */
export const anyAmount: Kind<string | number> = { ...id, plain: plainAmount };

/** A count or a position: always a number. */
export const number: Kind<number> = {
  read: (value) => (isNumeric(value) ? Number(value) : undefined),
  absent: () => 0,
  plain: plainAmount,
};

/** Yes or no, which some services write as 1 and 0. */
export const flag: Kind<boolean> = {
  read(value) {
    const written = asText(value);
    return written === undefined ? undefined : written === 'true' || Number(written) === 1;
  },
  absent: () => false,
  plain: (value) => String(flag.read(value) ?? false),
};

/** One of these texts. Any other value counts as missing. */
export const choice = <const Choice extends string>(...choices: Choice[]) => ({
  read: (value: unknown): Choice | undefined => choices.find((one) => one === value),
  absent: (): Choice | '' => '',
});

/** A list. Entries that hold nothing are dropped, and a value that is no list counts as missing. */
export function list<Entry>(entry: Kind<Entry>): Kind<Entry[]> {
  return {
    read(value) {
      if (!Array.isArray(value)) return undefined;
      const entries = value.flatMap((one: unknown) => {
        const read = entry.read(one);
        return read === undefined ? [] : [read];
      });
      return isSame(entries, value) ? (value as Entry[]) : entries;
    },
    absent: () => [],
    plain: (value) =>
      JSON.stringify(Array.isArray(value) ? value.map((one: unknown) => plainOf(entry, one)) : []),
  };
}

/** A list with at least one entry. An empty list counts as missing. */
export const filled = <Entry>(entry: Kind<Entry>): Kind<Entry[]> => ({
  read(value) {
    const entries = list(entry).read(value);
    return entries?.length ? entries : undefined;
  },
});

/** A list whose entries are found by their position, so one that holds nothing stays there, as `blank`. */
export const places = <Entry>(entry: Kind<Entry>, blank: NoInfer<Entry>): Kind<Entry[]> =>
  list({ read: (value) => entry.read(value) ?? blank });

const isSame = (one: readonly unknown[], other: readonly unknown[]) =>
  one.length === other.length && one.every((entry, index) => entry === other[index]);

/**
 * A field that may be missing, so that the compiler makes all code consider that. To a service, a missing
 * member means "unchanged" and an empty one "empty", so an empty text stays if the kind has that for a
 * missing value.
 */
export const optional = <Value>({ read, absent, plain }: Kind<Value>): Optional<Value> => ({
  read: (value) => read(value) ?? (value === '' && absent?.() === '' ? ('' as Value) : undefined),
  plain,
  isOptional: true,
});

/** A field that a record must have. A record without it is dropped from its list. */
export const needed = <Value>({ read, plain }: Omit<Kind<Value>, 'absent'>): Kind<Value> => ({ read, plain });

/** The member in which a record keeps what the service sent. Copies take it along, and JSON leaves it out. */
const ORIGIN = Symbol('origin');

type Row = Record<string, unknown> & { [ORIGIN]?: { came: Row; read: Row } };

function isFilled(value: unknown): value is Row {
  // An empty object also means "none".
  return typeof value === 'object' && !!value && !Array.isArray(value) && Object.keys(value).length > 0;
}

/** Several fields of one kind: `record({ SITE_ID: text, ...each(optional(text), 'OWNER', 'STATUS') })`. */
export const each = <Name extends string, Field>(field: Field, ...names: readonly Name[]) =>
  Object.fromEntries(names.map((name) => [name, field])) as Record<Name, Field>;

/** A record with these fields. It also keeps all other members that the service has sent. */
export function record<const Of extends Fields>(fields: Of): RecordKind<Of> {
  const named = Object.entries(fields);
  return {
    fields,
    plain: (value) =>
      JSON.stringify(named.map(([name, field]) => plainOf(field, (value as Row | undefined)?.[name]))),
    blank() {
      const given = named.flatMap(([name, { absent }]) => (absent ? [[name, absent()] as const] : []));
      return Object.fromEntries(given) as ReturnType<RecordKind<Of>['blank']>;
    },
    read(came) {
      if (!isFilled(came)) return undefined;
      const changes: Row = {};
      for (const [name, field] of named) {
        const value = field.read(came[name]) ?? field.absent?.();
        if (value === undefined && !('isOptional' in field)) return undefined;
        if (value !== came[name]) changes[name] = value;
      }
      // Most records need no change, and so no copy.
      if (!Object.keys(changes).length) return came as RecordOf<Of>;
      const read: Row = { ...came, ...changes };
      read[ORIGIN] = { came, read };
      return read as RecordOf<Of>;
    },
  };
}

/** An object whose member names are data too. Members that hold nothing are dropped. */
export const byName = <Value>(member: Kind<Value>): Kind<Record<string, Value>> => ({
  read(value) {
    if (!isFilled(value)) return undefined;
    const members = Object.entries(value).map(([name, one]) => [name, member.read(one)] as const);
    return Object.fromEntries(members.filter(([, one]) => one !== undefined)) as Record<string, Value>;
  },
});

/**
 * Prepares a record for being sent back to its service, which stores it as it comes: each field that nobody
 * has changed since it was read gets the spelling in which it came.
 */
export function asItCame<Value>(value: Value): Value {
  const row = value as Row | null | undefined;
  const origin = typeof row === 'object' ? row?.[ORIGIN] : undefined;
  if (!row || !origin) return value;
  const untouched = Object.keys(row).filter((name) => row[name] === origin.read[name]);
  const came = Object.fromEntries(untouched.map((name) => [name, origin.came[name]]));
  return { ...row, ...came, [ORIGIN]: undefined } as Value;
}
