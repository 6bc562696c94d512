import type { Community } from './community';

/** Dates are India's, "2026-03-09". A field that is left out stays as it is; without a date there is no goal. */
export interface NicheExamGoal {
  examDate: string | null;
  examName: string | null;
  focus?: string | null;
  planStart?: string | null;
}

/** What the members answered to the question of their niche. */
export interface AnswersSummary {
  answered: number;
  members: number;
  /** The most chosen first. */
  values: { value: string; count: number }[];
}

export interface ExamGoalEndpoints {
  '/v1/communities/{communityId}/niche/exam': {
    put: { body: NicheExamGoal; answer: Pick<Community, 'exam'> };
  };
  '/v1/communities/{communityId}/answers/summary': { get: { answer: AnswersSummary } };
}
