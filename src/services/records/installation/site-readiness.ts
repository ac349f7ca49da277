import { choice, list, record, text, type ValueOf } from '../../requests/reader.ts';

const question = record({
  name: text,
  /** "Yes", "No", or empty while it is unanswered. */
  isAssigned: text,
});

/** All questions of a "MANDATORY_YES" group must be answered "Yes" before the materials are dispatched. */
export const groupType = choice('MANDATORY_YES', 'MANDATORY');
export const formQuestions = list(question);

const group = record({ type: groupType, formQuestions });

export type ReadinessGroup = ValueOf<typeof group>;

/** The members that are read from a stored form. */
export const readinessForm = record({ FORM_OPTIONS: list(group), REMARKS: text });

export type ReadinessForm = ValueOf<typeof readinessForm>;

/** The questions of one project type. */
export const readinessMaster = record({ PROJECT_TYPE: text, FORM_OPTIONS: list(group) });

export interface SiteReadinessRecord extends ReadinessForm {
  AGENT_CODE: string;
  APP_ID: string;
  APP_VERSION: string;
  CREATION_DATE: string;
  CUST_ID: string;
  PCODE: string;
  PROJECT_TYPE: string;
  SITE_ID: string;
}

export const READINESS_EVIDENCE = { title: 'SITE_READINESS_DOCUMENT', page: 'SitereadinessformPage' };

/** The administrator build's form has no remarks, and may have groups without a type. */
interface AnyForm {
  FORM_OPTIONS: Pick<ReadinessGroup, 'formQuestions'>[];
  REMARKS?: string;
}

const questionsOf = ({ FORM_OPTIONS }: AnyForm) => FORM_OPTIONS.flatMap((group) => group.formQuestions);

const answersOf = (form: AnyForm) =>
  JSON.stringify([form.REMARKS, ...questionsOf(form).map(({ name, isAssigned }) => [name, isAssigned])]);

export const isSameForm = (one: AnyForm, other: AnyForm) => answersOf(one) === answersOf(other);

/** Merges the answers that the user has changed since the `start` into the form as it is stored `now`. */
export function mergeAnswers<Form extends AnyForm>(typed: Form, start: AnyForm, now: Form): Form {
  // The form had no questions so far, so nobody can have answered any.
  if (!typed.FORM_OPTIONS.length) return now;
  const answerIn = (form: AnyForm, name: string) =>
    questionsOf(form).find((question) => question.name === name)?.isAssigned;
  return {
    ...typed,
    FORM_OPTIONS: typed.FORM_OPTIONS.map((group) => ({
      ...group,
      formQuestions: group.formQuestions.map((question) => {
        const isChanged = question.isAssigned !== answerIn(start, question.name);
        return isChanged
          ? question
          : { ...question, isAssigned: answerIn(now, question.name) || question.isAssigned };
      }),
    })),
    REMARKS: typed.REMARKS === start.REMARKS ? now.REMARKS : typed.REMARKS,
  };
}

export const isAnswered = (groups: Pick<ReadinessGroup, 'formQuestions'>[]) =>
  groups.every((group) => group.formQuestions.every((question) => question.isAssigned));
