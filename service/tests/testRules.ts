import type {
  AnswerReveal,
  AttemptReviewItem,
  StoredQuestion,
  SubjectScore,
  TestMarking,
} from '@/contract/tests';

export interface GivenAnswer {
  choice: number | null;
  markedForReview: boolean;
}

export type Answers = Map<string, GivenAnswer>;

const subjectOf = ({ subject }: StoredQuestion) => subject ?? 'General';

/** The option that counts as right. It may have been typed twice: whoever chose either of the two gave it. */
export const rightFor = ({ options, answer }: StoredQuestion, choice: number | null) =>
  choice !== null && options[choice] === options[answer] ? choice : answer;

/** To two places, as marks may be thirds. */
export function scoreOf(questions: StoredQuestion[], answers: Answers, marking: TestMarking) {
  const score = questions.reduce((sum, question) => {
    const choice = answers.get(question.id)?.choice ?? null;
    if (choice === null) return sum + marking.skipped;
    return sum + (choice === rightFor(question, choice) ? marking.correct : marking.wrong);
  }, 0);
  return Math.round(score * 100) / 100;
}

export function subjectScores(questions: StoredQuestion[], answers: Answers): SubjectScore[] {
  return [...Map.groupBy(questions, subjectOf)].map(([subject, of]) => ({
    subject,
    correct: of.filter((question) => {
      const choice = answers.get(question.id)?.choice ?? null;
      return choice === rightFor(question, choice);
    }).length,
    total: of.length,
  }));
}

export const countSubjects = (questions: StoredQuestion[]) =>
  [...Map.groupBy(questions, subjectOf)].map(([subject, of]) => ({ subject, questions: of.length }));

/** Numbered as its teacher has them, not as they were mixed: a wrong key is told of by its number. */
export const reviewOf = (
  questions: StoredQuestion[],
  { questionIds, answers }: { questionIds: string[]; answers: Answers },
): AttemptReviewItem[] =>
  questions.flatMap((question, at) => {
    const { id, body, options, explanation } = question;
    if (!questionIds.includes(id)) return [];
    const { choice = null, markedForReview = false } = answers.get(id) ?? {};
    const answer = rightFor(question, choice);
    return {
      id,
      number: at + 1,
      body,
      options,
      answer,
      choice,
      ...(explanation && { explanation }),
      correct: choice === null ? null : choice === answer,
      markedForReview,
    };
  });

export const revealOf = (question: StoredQuestion, choice: number | null): AnswerReveal => ({
  answer: rightFor(question, choice),
  ...(question.explanation && { explanation: question.explanation }),
});
