import type { NeedMappingQuestionnaire } from '../../src/services/records/design/design-project.ts';

/** Each question leads to the next. An answer's id is its question's id times ten, plus its place. */
const QUESTIONS: [question: string, answers: string[]][] = [
  ['Layout', ['Straight', 'L-shaped', 'U-shaped', 'Parallel']],
  ['Storage', ['Compact', 'With a tall unit', 'With a corner carousel']],
  ['Finish', ['Laminate', 'Acrylic', 'Veneer']],
];

/** The pictures of the answers, in the same order. The auto proposal uses them too. */
// prettier-ignore
const PICTURES = [
  ['Straight Kitchen', 'L Kitchen', 'U Shaped Kitchen', 'Parallel Kitchen'],
  ['Minimalistic', 'MODERN 2', 'MODERN 3'],
  ['MATT 1', 'GLOSS 2', 'Wooden 1'],
];

export const NEED_MAPPING: NeedMappingQuestionnaire = {
  questions: QUESTIONS.map(([question], index) => ({ id: index + 1, question })),
  answers: QUESTIONS.flatMap(([, answers], index) =>
    answers.map((displayValue, place) => ({
      id: (index + 1) * 10 + place + 1,
      questionId: index + 1,
      actualValue: displayValue.toUpperCase(),
      displayValue,
      imgUrl: `/v1/zivav_blob_url/roderero/auto-proposal/${PICTURES[index]?.[place]}.png`,
      nextQuestionId: index + 1 < QUESTIONS.length ? index + 2 : undefined,
    })),
  ),
  // A straight or a parallel kitchen has no corner, so it can't have a corner carousel.
  questionAnswerDependencies: [11, 14].flatMap((parentAnswerId) =>
    [21, 22].map((answerId) => ({ parentQuestionId: 1, parentAnswerId, childQuestionId: 2, answerId })),
  ),
};
