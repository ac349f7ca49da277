export interface QcQuestion {
  QUESTIONS: string;
  /** The kind of answer, a key of `QC_CHOICES`. */
  QUESTION_AWNS: string;
  SELECTED_VALUE: string;
  IS_SELECTED?: boolean;
}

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

/** How the questions are read, unlike how they are sent: each title is the one key of its object. */
export type QcFormList = Record<string, Record<string, QcQuestion[]>[]>[];

export const QC_CHOICES: Partial<Record<string, string[]>> = {
  YN: ['Yes', 'No', 'NA'],
  GB: ['Good', 'Bad', 'NA'],
  GA: ['Good', 'Average', 'NA'],
  ML: ['More', 'Less', 'NA'],
  DN: ['Done', 'Not Done', 'NA'],
};

const titled = <Value>(list?: Record<string, Value>[]) =>
  (list ?? []).flatMap((element) => Object.entries(element ?? {}).slice(0, 1));

export function readQcList(list?: QcFormList): QcHeaderGroup[] {
  return titled(list).map(([header, subHeaders]) => ({
    header,
    values: titled(subHeaders).map(([subHeader, questions]) => ({
      subHeader,
      questions: (questions ?? []).map((question) => ({
        ...question,
        SELECTED_VALUE: question.SELECTED_VALUE ?? '',
      })),
    })),
  }));
}

export function mapQuestions(
  groups: QcHeaderGroup[],
  change: (question: QcQuestion) => QcQuestion,
): QcHeaderGroup[] {
  return groups.map(({ header, values }) => ({
    header,
    values: values.map(({ subHeader, questions }) => ({ subHeader, questions: questions.map(change) })),
  }));
}

export const questionsOf = (groups: QcHeaderGroup[]) =>
  groups.flatMap(({ values }) => values.flatMap(({ questions }) => questions));
