import type { Answer, Answers } from './krf-record';

type Condition = (answers: Answers) => boolean;

/** A `part` is a line of text that is saved within a list, and so can't hold the list's separators. */
type Kind = 'radio' | 'select' | 'ticks' | 'count' | 'size' | 'line' | 'text' | 'part';

export interface Question {
  /** Its key in the section's record, unless it is one of a `Joined`'s parts. */
  key: string;
  kind: Kind;
  caption: string;
  options?: readonly string[];
  /** Of `ticks`: the size that stands beside each option. */
  sizes?: readonly Question[];
  /** A hidden question keeps its answer, which is saved with the others. */
  shown?: Condition;
  /** Without this, a question must be answered whenever it shows. */
  needed?: Condition;
}

/** Several answers that travel as one text. */
interface Joined {
  key: string;
  parts: readonly string[];
  write(parts: Answer[]): string;
  read(text: string): (string | undefined)[];
}

export interface Section {
  name: string;
  /** A card for each group. In a browser the questions of a row stand side by side. */
  groups: readonly { heading: string; rows: readonly (readonly Question[])[] }[];
  joined?: readonly Joined[];
  /** Keys without a question, which go back as they were loaded. */
  kept?: readonly string[];
  /** What else changes when the question with this key has been answered. */
  afterAnswer?(key: string, answers: Answers, before: Answers): Answers | undefined;
  /** What changes before a save. */
  beforeSave?(answers: Answers): Answers | undefined;
}

const typed = (kind: Kind) => (key: string, caption: string) => ({ key, kind, caption }) as Question;
const offered =
  (kind: Kind) =>
  (key: string, caption: string, ...options: string[]): Question => ({ key, kind, caption, options });

export const count = typed('count');
export const size = typed('size');
export const line = typed('line');
export const text = typed('text');
export const part = typed('part');
export const radio = offered('radio');
export const select = offered('select');
export const ticks = offered('ticks');
export const yesNo = (key: string, caption: string) => radio(key, caption, 'Yes', 'No');

export const neededIf = (needed: Condition, question: Question): Question => ({ ...question, needed });
export const optional = (question: Question) => neededIf(() => false, question);

/** A question, and those that show while it has this answer. */
export function followed(question: Question, answer: string, ...followUps: Question[]): Question[] {
  const shown: Condition = (answers) => answers[question.key] === answer;
  return [question, ...followUps.map((followUp) => ({ ...followUp, shown }))];
}

/** "Yes" or "No", and the questions that show after a "Yes". */
export const ifWanted = (key: string, caption: string, ...followUps: Question[]) =>
  followed(yesNo(key, caption), 'Yes', ...followUps);

/** The entries of a list text, each of which ends in "_". The answer to `ticks` is such a text. */
export const entriesOf = (list: Answer = '') => String(list).split('_').slice(0, -1);
export const listOf = (entries: readonly string[]) => entries.map((entry) => `${entry}_`).join('');

/** "4_2" */
export function pair(key: string, first: string, second: string): Joined {
  return {
    key,
    parts: [first, second],
    write: (parts) => parts.join('_'),
    read: (stored) => {
      const [head, ...rest] = stored.split('_');
      return [head, rest.join('_')];
    },
  };
}

/** "In Base:Profile_In Wall:Knob_", from the key of the answer that stands behind each label. */
export function labelledList(key: string, partByLabel: Record<string, string>): Joined {
  const labels = Object.keys(partByLabel);
  return {
    key,
    parts: Object.values(partByLabel),
    write: (parts) => listOf(labels.flatMap((label, at) => (parts[at] ? `${label}:${parts[at]}` : []))),
    read: (stored) => {
      const entries = entriesOf(stored).map((entry) => entry.split(':'));
      return labels.map((label) => entries.find(([name]) => name === label)?.[1]);
    },
  };
}
