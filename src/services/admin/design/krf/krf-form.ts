import { type LeadField, prefilled } from '../../../records/leads/lead-form';
import { hasSameContent, mergeEntries } from '../../../values/merge';
import { COOKING_ZONE } from './cooking-zone';
import { DRY_ZONE } from './dry-storage';
import { KITCHEN_INFO } from './kitchen-info';
import { type Answer, type Answers, isAnswer, type KrfSections, type SectionKey } from './krf-record';
import { OTHER } from './other-options';
import { entriesOf, listOf, type Question, type Section } from './questions';
import { WET_ZONE } from './wet-zone';

export const SECTIONS: Record<SectionKey, Section> = {
  KITCHEN_INFO,
  COOKING_ZONE,
  WET_ZONE,
  DRY_ZONE,
  OTHER,
};

/** The answers of each section, by the keys of its questions. */
export type KrfForm = Readonly<Record<SectionKey, Answers>>;

function bySection<Value>(make: (section: Section, key: SectionKey) => Value): Record<SectionKey, Value> {
  const keys = Object.keys(SECTIONS) as SectionKey[];
  return Object.fromEntries(keys.map((key) => [key, make(SECTIONS[key], key)])) as Record<SectionKey, Value>;
}

function questionsOf({ groups }: Section): Question[] {
  return groups
    .flatMap(({ rows }) => rows.flat())
    .flatMap((question) => [question, ...(question.sizes ?? [])]);
}

const isAmount = ({ kind }: Question) => kind === 'count' || kind === 'size';

export const isShown = (question: Question, answers: Answers) => question.shown?.(answers) ?? true;

export const isNeeded = (question: Question, answers: Answers) =>
  isShown(question, answers) && (question.needed?.(answers) ?? true);

export function isMissing(question: Question, answers: Answers): boolean {
  const answer = answers[question.key];
  return isNeeded(question, answers) && (isAmount(question) ? Number(answer) === 0 : answer === '');
}

export const isComplete = (form: KrfForm, key: SectionKey) =>
  !questionsOf(SECTIONS[key]).some((question) => isMissing(question, form[key]));

/** The answer to a question of the kind `ticks`: the `ticked` options, in the order of the question. */
export const tickedList = ({ options = [] }: Question, ticked: string[]) =>
  listOf(options.filter((option) => ticked.includes(option)));

function loadAnswer(question: Question, stored: unknown): Answer {
  if (!isAnswer(stored)) return isAmount(question) ? 0 : '';
  if (question.kind === 'ticks') return tickedList(question, entriesOf(stored));
  return !question.options || question.options.includes(String(stored)) ? stored : '';
}

function loadSection(section: Section, stored: Record<string, unknown>): Answers {
  const answers: Record<string, Answer> = {};
  for (const question of questionsOf(section))
    answers[question.key] = loadAnswer(question, stored[question.key]);
  for (const key of section.kept ?? []) answers[key] = isAnswer(stored[key]) ? stored[key] : '';
  for (const joined of section.joined ?? []) {
    const text = stored[joined.key];
    const values = isAnswer(text) ? joined.read(String(text)) : [];
    for (const [at, part] of joined.parts.entries()) answers[part] = values[at] ?? answers[part] ?? '';
  }
  return answers;
}

/**
 * Makes the form from a stored record, or an empty one. A question is unanswered if the record has no answer
 * to it, or one that the question doesn't offer.
 */
export const loadForm = (record?: Partial<KrfSections>): KrfForm =>
  bySection((section, key) => loadSection(section, record?.[key]?.[0] ?? {}));

export function withAnswer(form: KrfForm, section: SectionKey, key: string, answer: Answer): KrfForm {
  const answers = { ...form[section], [key]: answer };
  return {
    ...form,
    [section]: { ...answers, ...SECTIONS[section].afterAnswer?.(key, answers, form[section]) },
  };
}

export const readyToSave = (form: KrfForm): KrfForm =>
  bySection((section, key) => ({ ...form[key], ...section.beforeSave?.(form[key]) }));

export function recordSections(form: KrfForm): KrfSections {
  return bySection(({ joined = [] }, key) => {
    const answers = form[key];
    const parts = joined.flatMap((one) => one.parts);
    const plain = Object.entries(answers).filter(([name]) => !parts.includes(name));
    const texts = joined.map((one) => [one.key, one.write(one.parts.map((part) => answers[part] ?? ''))]);
    return [Object.fromEntries([...plain, ...texts]) as Answers];
  });
}

/**
 * The sections to send. An answer that nobody has changed goes back as it is `stored`, even if its question
 * no longer offers it.
 */
export function sectionsOver(form: KrfForm, stored: Partial<KrfSections> = {}): KrfSections {
  const [sent, unchanged] = [recordSections(form), recordSections(loadForm(stored))];
  return bySection((_, key) => {
    const [answers = {}, before = {}] = [sent[key][0], unchanged[key][0]];
    const kept = Object.entries(stored[key]?.[0] ?? {}).filter(
      ([name]) => name in answers && hasSameContent(answers[name], before[name]),
    );
    return [{ ...answers, ...Object.fromEntries(kept) }];
  });
}

/**
 * Merges the form with what a colleague has stored meanwhile. Answers and single ticks that the user has
 * changed since the `start` come from `typed`, all others from `now`.
 */
const mergeForms = (typed: KrfForm, start: KrfForm, now: KrfForm): KrfForm =>
  bySection((section, key) => {
    const ticks = questionsOf(section).filter(({ kind }) => kind === 'ticks');
    const merged = ticks.map((question) => {
      const isTicked = (option: string) => {
        const isIn = (form: KrfForm) => entriesOf(form[key][question.key]).includes(option);
        return isIn(typed) === isIn(start) ? isIn(now) : isIn(typed);
      };
      return [question.key, tickedList(question, question.options?.filter(isTicked) ?? [])] as const;
    });
    return { ...mergeEntries(typed[key], start[key], now[key]), ...Object.fromEntries(merged) };
  });

/** Compares two forms as they would be saved. Numbers count as texts, as the service can send either. */
export function isSameForm(one: KrfForm, other: KrfForm): boolean {
  const saved = (form: KrfForm) =>
    JSON.stringify(recordSections(readyToSave(form)), (_, value: unknown) =>
      typeof value === 'number' ? String(value) : value,
    );
  return saved(one) === saved(other);
}

/** Tells a `Draft` how to fill the form from what is stored, how to merge it, and how to compare it. */
export const KRF: LeadField<KrfForm, never, Partial<KrfSections>> = {
  ...prefilled(loadForm, mergeForms),
  same: isSameForm,
};
