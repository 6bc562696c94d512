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

/** To two places, as marks may be thirds. */
export function scoreOf(questions: StoredQuestion[], answers: Answers, marking: TestMarking) {
  const score = questions.reduce((sum, { id, answer }) => {
    const choice = answers.get(id)?.choice ?? null;
    if (choice === null) return sum + marking.skipped;
    return sum + (choice === answer ? marking.correct : marking.wrong);
  }, 0);
  return Math.round(score * 100) / 100;
}

export function subjectScores(questions: StoredQuestion[], answers: Answers): SubjectScore[] {
  return [...Map.groupBy(questions, subjectOf)].map(([subject, of]) => ({
    subject,
    correct: of.filter(({ id, answer }) => answers.get(id)?.choice === answer).length,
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
  questions.flatMap(({ id, body, options, answer, explanation }, at) => {
    if (!questionIds.includes(id)) return [];
    const { choice = null, markedForReview = false } = answers.get(id) ?? {};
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

export const revealOf = ({ answer, explanation }: StoredQuestion): AnswerReveal => ({
  answer,
  ...(explanation && { explanation }),
});
