/*
 * Narrows an attempt's review to the items that one pick lets through, in the order they came.
 */
import type { AttemptReviewItem } from '@/contract/tests';

export const REVIEW_PICKS = ['all', 'wrong', 'skipped', 'marked'] as const;
export type ReviewPick = (typeof REVIEW_PICKS)[number];

const fits: Record<ReviewPick, (item: AttemptReviewItem) => boolean> = {
  all: () => true,
  // An item whose `correct` is null or missing does not count as wrong.
  wrong: ({ correct }) => correct === false,
  skipped: ({ choice }) => choice === null || choice === undefined,
  marked: ({ markedForReview }) => markedForReview,
};

export const pickReview = (review: readonly AttemptReviewItem[], pick: ReviewPick) =>
  review.filter(fits[pick]);
