/** A question's answers, narrowed by the answer before it. Where no rule speaks of that one, all are offered. */
export function offeredAnswers({ answers, questionAnswerDependencies }, questionId, before) {
    const allowed = questionAnswerDependencies
        .filter((rule) => rule.childQuestionId === questionId)
        .filter((rule) => rule.parentQuestionId === (before?.questionId ?? 0) &&
        (rule.parentAnswerId ?? undefined) === before?.id)
        .map((rule) => rule.answerId);
    return answers.filter((answer) => answer.questionId === questionId && (!allowed.length || allowed.includes(answer.id)));
}
