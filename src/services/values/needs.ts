import { shortList } from './texts';

/** What a step needs: the name of each thing, and whether it is there. */
export type Needs = Readonly<Record<string, unknown>>;

/** The value of a need that isn't known yet. The step has to wait, but nothing is said to be missing. */
export const UNREAD = Symbol('unread');

export function missingOf(needs: Needs): string[] {
  return Object.keys(needs).filter((name) => !needs[name] || needs[name] === UNREAD);
}

/** A need that a read tells of. It is `UNREAD` until the read has answered, unless `fact` holds already. */
export const toldBy = (read: { state: () => string }, fact: unknown): unknown =>
  fact || (read.state() === 'answered' ? fact : UNREAD);

/** The line that names what a step still needs. `fields` are the labels of the form's invalid fields. */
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

/**
 * A label as it reads in a sentence: "Enter Bank Name" gives "bank name", and "Email ID" gives "email ID". A
 * quoted part, such as a file's name, stays as it is.
 */
const inSentence = (label: string) =>
  label
    .replace(/^(Enter|Select) /, '')
    .replace(/".*"|\b(?!Zivav|Tessrapro)[A-Z][a-z]+/g, (word) =>
      word.startsWith('"') ? word : word.toLowerCase(),
    );

const namesOf = (missing: readonly string[]) => shortList(missing.map(inSentence));
