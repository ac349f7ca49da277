import { asItCame, type Kind } from '@services/requests/reader';

/** How a service holds a member: filled (here with a day, as a number), empty, not at all, as null, and as a word. */
const HELD = [20250305, '', undefined, null, 'null'];

const AS_HELD = '20250305 | "" | - | null | "null"';
const OR_EMPTY = '20250305 | "" | "" | "" | "null"';

/**
 * What each body carries, when all `members` of the record that it is made from are held in one of those ways. Members
 * that fare alike share a line: "as held", or what is sent each time, with "-" for nothing.
 */
export function sentFrom<Row>(
  kind: Kind<Row>,
  members: string[],
  bodies: Record<string, (row: Row) => unknown>,
): string {
  const rows = HELD.map((held) => {
    const came = Object.fromEntries(members.map((member) => [member, held]));
    return kind.read({ ...came, SITE_ID: '7' })!;
  });
  const tables = Object.entries(bodies).map(([name, bodyOf]) => {
    const sent = rows.map((row) => new Map(valuesIn(bodyOf(row))));
    const names = [...new Set(sent.flatMap((one) => [...one.keys()]))].sort();
    const alike: Record<string, string[]> = {};
    for (const member of names) {
      const fate = fateOf(sent.map((one) => one.get(member) ?? '-'));
      (alike[fate] ??= []).push(member);
    }
    const lines = Object.entries(alike).map(([fate, those]) => `  ${fate}: ${those.join(' ')}`);
    return [name, ...lines.sort().reverse()].join('\n');
  });
  return `${tables.join('\n\n')}\n`;
}

function fateOf(sent: string[]): string {
  const all = sent.join(' | ');
  if (all === AS_HELD) return 'as held';
  if (all === OR_EMPTY) return 'as held, or ""';
  return new Set(sent).size === 1 ? `always a ${typeof JSON.parse(sent[0]!)}` : all;
}

/** Each value in a body, as JSON, with its way there. */
function valuesIn(body: unknown, way = ''): [string, string][] {
  const value: unknown = JSON.parse(JSON.stringify(asItCame(body)) ?? 'null');
  if (typeof value !== 'object' || !value) return [[way, JSON.stringify(value)]];
  return Object.entries(value).flatMap(([name, one]) => valuesIn(one, way ? `${way}.${name}` : name));
}
