/** Allows one answer to the child question, after the given answer to its parent. The first question has neither. */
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

/** A question's answers, narrowed by the answer before it. Where no rule speaks of that one, all are offered. */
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
