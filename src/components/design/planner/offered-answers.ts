/**
 * Allows one answer to the child question, if its parent question got the given answer. The parent's ids are
 * 0 for the first question.
 */
export interface AnswerRule {
  parentQuestionId: number;
  parentAnswerId: number;
  childQuestionId: number;
  answerId: number;
}

interface Answer {
  id: number;
  questionId: number;
}

/** A question's answers that fit the answer `before` it. If no rule names that answer, all of them fit. */
export function offeredAnswers<Offered extends Answer>(
  { answers, questionAnswerDependencies }: { answers: Offered[]; questionAnswerDependencies: AnswerRule[] },
  questionId: number,
  before?: Answer,
): Offered[] {
  const allowed = questionAnswerDependencies
    .filter((rule) => rule.childQuestionId === questionId)
    .filter(
      (rule) =>
        rule.parentQuestionId === (before?.questionId ?? 0) &&
        (rule.parentAnswerId || undefined) === before?.id,
    )
    .map((rule) => rule.answerId);
  return answers.filter(
    (answer) => answer.questionId === questionId && (!allowed.length || allowed.includes(answer.id)),
  );
}
