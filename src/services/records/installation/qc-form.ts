import { byName, flag, list, optional, record, text, type ValueOf } from '../../requests/reader.ts';

const question = record({
  QUESTIONS: text,
  /** The kind of answer, a key of `QC_CHOICES`. For any other value, the answer is a text. */
  QUESTION_AWNS: text,
  SELECTED_VALUE: text,
  IS_SELECTED: optional(flag),
});

type QcQuestion = ValueOf<typeof question>;

interface QcSubHeaderGroup {
  /** Empty for questions that stand directly under the header. */
  subHeader: string;
  questions: QcQuestion[];
}

export interface QcHeaderGroup {
  header: string;
  values: QcSubHeaderGroup[];
}

export interface QcFormRecord {
  SITE_ID: string;
  AGENT_CODE: string;
  USER_ID: string;
  QC_FORM_QUESTIONS: QcHeaderGroup[];
  QC_REMARKS: string;
}

/**
 * The questions as the service gives them, where each title is the only key of an object. They are sent in
 * another form, as `QcHeaderGroup`s.
 */
export const qcFormList = list(byName(list(byName(list(question)))));

export type QcFormList = ValueOf<typeof qcFormList>;

export const QC_CHOICES: Partial<Record<string, string[]>> = {
  YN: ['Yes', 'No', 'NA'],
  GB: ['Good', 'Bad', 'NA'],
  GA: ['Good', 'Average', 'NA'],
  ML: ['More', 'Less', 'NA'],
  DN: ['Done', 'Not Done', 'NA'],
};

const titled = <Value>(elements: Record<string, Value>[]) =>
  elements.flatMap((element) => Object.entries(element).slice(0, 1));

export const qcGroupsOf = (form: QcFormList): QcHeaderGroup[] =>
  titled(form).map(([header, subHeaders]) => ({
    header,
    values: titled(subHeaders).map(([subHeader, questions]) => ({ subHeader, questions })),
  }));

export function mapQuestions(
  groups: QcHeaderGroup[],
  change: (answered: QcQuestion) => QcQuestion,
): QcHeaderGroup[] {
  return groups.map(({ header, values }) => ({
    header,
    values: values.map(({ subHeader, questions }) => ({ subHeader, questions: questions.map(change) })),
  }));
}

export const questionsOf = (groups: QcHeaderGroup[]) =>
  groups.flatMap(({ values }) => values.flatMap(({ questions }) => questions));
