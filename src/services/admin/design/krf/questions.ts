import type { Answer, Answers } from './krf-record';

type Condition = (answers: Answers) => boolean;

/** A `part` is a line of text that is saved within a list, and so can't hold the list's separators. */
type Kind = 'radio' | 'select' | 'ticks' | 'count' | 'size' | 'line' | 'text' | 'part';

export interface Question {
  /** The answer's name in the section's record, or only in the form for one of the `parts` of a `Joined`. */
  key: string;
  kind: Kind;
  caption: string;
  options?: readonly string[];
  /** Only for the kind `ticks`: the question for the size of each option. */
  sizes?: readonly Question[];
  /** Whether the question is shown. A hidden one keeps its answer, which is still saved. */
  shown?: Condition;
  /** Whether the question must be answered. Without this, it must be whenever it is shown. */
  needed?: Condition;
}

/** Several answers that the record holds as one text. */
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
  /** Members of the record that belong to no question. They are sent back as they were loaded. */
  kept?: readonly string[];
  /** The other answers that change when the question with this key has been answered. */
  afterAnswer?(key: string, answers: Answers, before: Answers): Answers | undefined;
  /** The answers that change when the form is saved. */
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

/** A question, and the `followUps` that are shown only while it has this `answer`. */
export function followed(question: Question, answer: string, ...followUps: Question[]): Question[] {
  const shown: Condition = (answers) => answers[question.key] === answer;
  return [question, ...followUps.map((followUp) => ({ ...followUp, shown }))];
}

/** A question with "Yes" and "No", and the `followUps` that are shown only after a "Yes". */
export const ifWanted = (key: string, caption: string, ...followUps: Question[]) =>
  followed(yesNo(key, caption), 'Yes', ...followUps);

/** The entries of a text such as "Mixer_Juicer_", which is how `ticks` are answered. */
export const entriesOf = (list: Answer = '') => String(list).split('_').slice(0, -1);
export const listOf = (entries: readonly string[]) => entries.map((entry) => `${entry}_`).join('');

/** Two answers that the record holds as one text, such as "4_2". */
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

/**
 * Answers that the record holds as one text with a label before each, such as "In Base:Profile_In
 * Wall:Knob_". `partByLabel` names the answer for each label.
 */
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
