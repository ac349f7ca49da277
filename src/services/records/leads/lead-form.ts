import { holds } from '../../requests/reader';
import { backEndDate, sameDay } from '../../values/dates';
import type { Held } from '../../values/held';
import { hasSameContent, mergeEntries } from '../../values/merge';
import type { LeadInfo } from './lead';
import { lead as leadReader } from './lead-reader';

/** An entry of a form, or a group of them: how it is read from a record, compared, merged and sent. */
export interface LeadField<Entry, Sent extends string, Stored = LeadInfo> {
  read(stored: Stored | undefined): Entry;
  /** The members that an update sends for this entry. None, if the entry has a request of its own. */
  send(entry: Entry): Record<Sent, unknown>;
  same(one: Entry, other: Entry): boolean;
  /** The entry as it was `typed`, if that differs from the `start`. Otherwise what is stored `now`. */
  merge(typed: Entry, start: Entry, now: Entry): Entry;
  /**
   * What counts as unedited after a step: the entry as it was `typed`, if the step has stored that.
   * Otherwise the old `start`, so the entry still counts as unsaved.
   */
  startAfter(typed: Entry, start: Entry, now: object): Entry;
}

type Fields = Readonly<Record<string, keyof LeadInfo | LeadField<unknown, string>>>;
type EntryOf<Field> = Field extends LeadField<infer Entry, string> ? Entry : string;
type SentOf<Field> =
  Field extends LeadField<unknown, infer Sent> ? Sent : Field extends string ? Field : never;

type Entries<Table extends Fields> = { -readonly [Name in keyof Table]: EntryOf<Table[Name]> };
type Sent<Table extends Fields> = { [Name in keyof Table]: SentOf<Table[Name]> }[keyof Table];

/** The entries of a form: `EntriesOf<typeof SITE_VISIT>`. */
export type EntriesOf<Form> = Form extends LeadField<infer Entry, string> ? Entry : never;

/**
 * The entries of a form that makes a new record, prefilled from what is stored. They are compared by their
 * content, and no update of a lead sends them.
 */
export function prefilled<Entries extends object, Stored = LeadInfo>(
  read: (stored: Stored | undefined) => Entries,
  merge: LeadField<Entries, never>['merge'] = mergeEntries,
): LeadField<Entries, never, Stored> {
  return { read, send: () => ({}), same: hasSameContent, merge, startAfter: (_, start) => start };
}

/** A single entry. Texts are the same if only the blanks around them differ, unless `same` is given. */
export function field<Sent extends string = never>({
  same = (one, other) => one.trim() === other.trim(),
  ...how
}: Pick<LeadField<string, Sent>, 'read' | 'send'> &
  Partial<Pick<LeadField<string, Sent>, 'same'>>): LeadField<string, Sent> {
  return {
    ...how,
    same,
    merge: (typed, start, now) => (same(typed, start) ? now : typed),
    startAfter: (typed, start, now) => {
      const sent = how.send(typed);
      return holds(leadReader, now, sent, Object.keys(sent)) ? typed : start;
    },
  };
}

const textIn = (lead: LeadInfo | undefined, member: keyof LeadInfo) => String((lead?.[member] as Held) ?? '');

/** An entry that is sent as it was typed. */
const text = <Member extends keyof LeadInfo>(member: Member) =>
  field<Member>({
    read: (lead) => textIn(lead, member),
    send: (entry) => ({ [member]: entry }) as Record<Member, string>,
  });

/**
 * A day, which is read from the `member` of a lead and sent as another, `sent`. A lead without this day gets
 * the `preset`.
 */
export const day = <Sent extends string>(sent: Sent, member: keyof LeadInfo, preset = () => '') =>
  field<Sent>({
    read: (lead) => backEndDate(lead?.[member] as string) || preset(),
    send: (entry) => ({ [sent]: entry }) as Record<Sent, string>,
    same: sameDay,
  });

/** An entry that the lead's update doesn't carry, since another request stores it. */
export const storedApart = (member: keyof LeadInfo) =>
  field({ read: (lead) => textIn(lead, member), send: () => ({}) });

/**
 * A form for a lead: `leadForm({ sitesType: 'TYPE_OF_SITE', … })`. The table lists each entry once, with the
 * member that stores it. From this come the form's model, what its steps send, what is unsaved, and the merge
 * with a colleague's changes.
 */
class LeadForm<Table extends Fields> implements LeadField<Entries<Table>, Sent<Table>> {
  private readonly fields: [keyof Table & string, LeadField<unknown, string>][];

  constructor(table: Table) {
    this.fields = Object.entries(table).map(([name, one]) => [
      name,
      typeof one === 'string' ? text(one) : one,
    ]);
  }

  read(lead: LeadInfo | undefined): Entries<Table> {
    return this.each((one) => one.read(lead));
  }

  send(entries: Entries<Table>): Record<Sent<Table>, unknown> {
    const sent = this.fields.map(([name, one]) => one.send(entries[name]));
    return Object.assign({}, ...sent) as Record<Sent<Table>, unknown>;
  }

  same(one: Entries<Table>, other: Entries<Table>): boolean {
    return this.fields.every(([name, entry]) => entry.same(one[name], other[name]));
  }

  merge(typed: Entries<Table>, start: Entries<Table>, now: Entries<Table>): Entries<Table> {
    return this.each((one, name) => one.merge(typed[name], start[name], now[name]));
  }

  startAfter(typed: Entries<Table>, start: Entries<Table>, now: object): Entries<Table> {
    return this.each((one, name) => one.startAfter(typed[name], start[name], now));
  }

  /** The members that an update would change on a lead, without those that stay as they are stored. */
  changes(entries: Entries<Table>, lead: LeadInfo): object {
    const stored: Record<string, unknown> = this.send(this.read(lead));
    const sent = Object.entries(this.send(entries));
    return Object.fromEntries(sent.filter(([member, value]) => !hasSameContent(value, stored[member])));
  }

  /** Whether an entry differs from what the lead holds. */
  differs(name: keyof Table & string, entries: Entries<Table>, lead: LeadInfo | undefined): boolean {
    return !this.fields.some(([other, one]) => other === name && one.same(entries[name], one.read(lead)));
  }

  private each(
    make: (one: LeadField<unknown, string>, name: keyof Table & string) => unknown,
  ): Entries<Table> {
    return Object.fromEntries(this.fields.map(([name, one]) => [name, make(one, name)])) as Entries<Table>;
  }
}

export const leadForm = <const Table extends Fields>(table: Table) => new LeadForm(table);
