import { choice, list, record, text, type ValueOf } from '../../requests/reader.ts';

const question = record({
  name: text,
  /** "Yes", "No", or empty while it is unanswered. */
  isAssigned: text,
});

/** The questions of a "MANDATORY_YES" group must all be answered "Yes" before the materials are dispatched. */
export const groupType = choice('MANDATORY_YES', 'MANDATORY');
export const formQuestions = list(question);

const group = record({ type: groupType, formQuestions });

export type ReadinessGroup = ValueOf<typeof group>;

/** What is read back of a site's form. */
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

/** A form as it is stored `now`, with the answers that somebody has changed since the `start`. */
export function mergeAnswers<Form extends AnyForm>(typed: Form, start: AnyForm, now: Form): Form {
  // Its questions have only come now.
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
