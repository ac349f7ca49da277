import { asItCame, type Kind } from '@services/requests/reader';

const marks = new Map<string, string>();

/** A number that stands for a name, and is recognized again as a text, an amount or a day. */
function markOf(name: string): number {
  let day = [...name].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 36_000, 0);
  for (;;) {
    const mark = new Date(Date.UTC(1920, 0, ++day)).toISOString().slice(0, 10).replaceAll('-', '');
    if (marks.has(mark) && marks.get(mark) !== name) continue;
    marks.set(mark, name);
    return Number(mark);
  }
}

/** Fills each empty entry of a form with a value that stands for the entry's name. */
export function filledIn<Entries>(entries: Entries): Entries {
  const names: Record<string, number> = {};
  return JSON.parse(JSON.stringify(entries), (name, value: unknown) => {
    if (value !== '') return value;
    const count = (names[name] = (names[name] ?? 0) + 1);
    return String(markOf(count > 1 ? `${name} ${count}` : name));
  }) as Entries;
}

/** The ways in which a service can hold a member: filled, empty, missing, as null, and as the word "null". */
const HELD = [markOf, () => '', () => undefined, () => null, () => 'null'];

const AS_HELD = 'FILLED | "" | - | null | "null"';
const OR_EMPTY = 'FILLED | "" | "" | "" | "null"';

/**
 * Lists what each body contains if the service holds all `members` of the record in each of these ways.
 * Members with the same outcome share a line: "as held", or what is sent in each case. "-" means nothing,
 * FILLED the record's value under the same name, and <…> another value of the record or the form.
 */
export function sentFrom<Row>(
  kind: Kind<Row>,
  members: string[],
  bodies: Record<string, (row: Row) => unknown>,
): string {
  const rows = HELD.map((held) => {
    const came = Object.fromEntries(members.map((member) => [member, held(member)]));
    return kind.read({ ...came, SITE_ID: '7' })!;
  });
  const tables = Object.entries(bodies).map(([name, bodyOf]) => {
    const sent = rows.map((row) => new Map(valuesIn(bodyOf(row))));
    const names = [...new Set(sent.flatMap((one) => [...one.keys()]))].sort();
    const alike: Record<string, string[]> = {};
    for (const member of names) {
      const [first, ...others] = sent.map((one) => told(one.get(member) ?? '-', member));
      const isFixed = others.every((other) => other === first);
      const fate = isFixed ? 'always' : fateOf([first, ...others].join(' | '));
      (alike[fate] ??= []).push(isFixed ? `${member} ${first}` : member);
    }
    const lines = Object.entries(alike).map(([fate, those]) => `  ${fate}: ${those.join(' ')}`);
    return [name, ...lines.sort().reverse()].join('\n');
  });
  return `${tables.join('\n\n')}\n`;
}

const fateOf = (sent: string) => (sent === AS_HELD ? 'as held' : sent === OR_EMPTY ? 'as held, or ""' : sent);

const told = (value: string, member: string) =>
  value.replace(/\d{4}([-/]?)\d\d\1\d\d/g, (text) => {
    const source = marks.get(text.replace(/\D/g, ''));
    return source === member ? 'FILLED' : source ? `<${source}>` : text;
  });

/** Each value in a body, as JSON, with the names that lead to it. */
function valuesIn(body: unknown, way = ''): [string, string][] {
  const value: unknown = JSON.parse(JSON.stringify(asItCame(body)) ?? 'null');
  if (typeof value !== 'object' || !value) return [[way, JSON.stringify(value)]];
  return Object.entries(value).flatMap(([name, one]) => valuesIn(one, way ? `${way}.${name}` : name));
}
