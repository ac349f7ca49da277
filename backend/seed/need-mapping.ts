import type { NeedMappingQuestionnaire } from '../../src/services/records/design-project.ts';

/** Each question leads to the next. An answer's id is its question's id times ten, plus its place. */
const QUESTIONS: [question: string, answers: string[]][] = [
  ['Layout', ['Straight', 'L-shaped', 'U-shaped', 'Parallel']],
  ['Storage', ['Compact', 'With a tall unit', 'With a corner carousel']],
  ['Finish', ['Laminate', 'Acrylic', 'Veneer']],
];

export const NEED_MAPPING: NeedMappingQuestionnaire = {
  questions: QUESTIONS.map(([question], index) => ({ id: index + 1, question })),
  answers: QUESTIONS.flatMap(([, answers], index) =>
    answers.map((displayValue, place) => ({
      id: (index + 1) * 10 + place + 1,
      questionId: index + 1,
      actualValue: displayValue.toUpperCase(),
      displayValue,
      nextQuestionId: index + 1 < QUESTIONS.length ? index + 2 : undefined,
    })),
  ),
  // A straight or a parallel kitchen has no corner.
  questionAnswerDependencies: [11, 14].flatMap((parentAnswerId) =>
    [21, 22].map((answerId) => ({ parentQuestionId: 1, parentAnswerId, childQuestionId: 2, answerId })),
  ),
};
