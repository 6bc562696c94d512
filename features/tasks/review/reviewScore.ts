import type { Submission, SubmissionScore } from '@/contract/tasks';

export interface GivenPoints {
  /** By the criterion's place in the rubric. */
  rubric: Record<number, number>;
  plain: number | null;
}

/** What can be given in all, and what was given so far; null for work that only gets feedback. */
export function totalOf({ rubric, maxScore }: Pick<Submission, 'rubric' | 'maxScore'>, given: GivenPoints) {
  if (rubric.length > 0)
    return {
      total: rubric.reduce((sum, _, at) => sum + (given.rubric[at] ?? 0), 0),
      outOf: rubric.reduce((sum, { maxPoints }) => sum + maxPoints, 0),
    };
  return maxScore ? { total: given.plain ?? 0, outOf: maxScore } : null;
}

export const scoreFields = (
  { rubric, maxScore }: Pick<Submission, 'rubric' | 'maxScore'>,
  given: GivenPoints,
): Pick<SubmissionScore, 'rubricScores' | 'score'> => {
  if (rubric.length > 0) return { rubricScores: rubric.map((_, at) => given.rubric[at] ?? 0) };
  return maxScore ? { score: given.plain ?? 0 } : {};
};
