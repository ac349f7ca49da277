import { shortList } from './texts';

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

/**
 * A label as it reads in a sentence: "Enter Bank Name" is "bank name", and "Email ID" is "email ID". What is quoted in it,
 * such as a file's name, stays.
 */
const inSentence = (label: string) =>
  label
    .replace(/^(Enter|Select) /, '')
    .replace(/".*"|\b(?!Zivav|Tessrapro)[A-Z][a-z]+/g, (word) =>
      word.startsWith('"') ? word : word.toLowerCase(),
    );

const namesOf = (missing: readonly string[]) => shortList(missing.map(inSentence));
