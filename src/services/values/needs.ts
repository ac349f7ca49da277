/** What a step needs, each thing by its name, and whether it is there. */
export type Needs = Readonly<Record<string, unknown>>;

/** In place of a fact that isn't known yet: the step waits, but nothing is called missing. */
export const UNREAD = Symbol('unread');

export function missingOf(needs: Needs): string[] {
  return Object.keys(needs).filter((name) => !needs[name] || needs[name] === UNREAD);
}

/** A fact that rests on a read, and is `UNREAD` until that has answered. */
export const toldBy = (read: { state: () => string }, fact: unknown): unknown =>
  fact || (read.state() === 'answered' ? fact : UNREAD);

/** What the step lacks, in a sentence for its person. `fields` are those of its form. */
export function needsLine(needs: Needs, step = '', fields: readonly string[] = []): string {
  const unread = Object.keys(needs).filter((name) => needs[name] === UNREAD);
  const missing = [...fields, ...Object.keys(needs).filter((name) => !needs[name])];
  return [
    missing.length ? `Still needed${step && ` for ${step}`}: ${namesOf(missing)}.` : '',
    unread.length ? `Not known yet: ${namesOf(unread)}.` : '',
  ]
    .join(' ')
    .trim();
}

/** A label as it reads in a sentence: "Enter Bank Name" is "bank name", and "Email ID" is "email ID". */
const inSentence = (label: string) =>
  label
    .replace(/^(Enter|Select) /, '')
    .replace(/\b(?!Zivav|Tessrapro)[A-Z][a-z]+/g, (word) => word.toLowerCase());

const MOST_NAMES = 5;

/** "a, b, c": a phone shows that above the buttons, so of a long list only the first ones are named. */
export function namesOf(missing: readonly string[]): string {
  const names = missing.map(inSentence);
  const rest = names.length - MOST_NAMES;
  return rest > 1 ? `${names.slice(0, MOST_NAMES).join(', ')} and ${rest} more` : names.join(', ');
}
