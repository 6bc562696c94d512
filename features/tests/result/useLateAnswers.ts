import { useEffect, useState } from 'react';

import type { AttemptReviewItem } from '@/contract/tests';

import { type KeptAnswers, keptAnswers } from '../take/keptAnswers';

/** How many answers of an attempt that is over never left this device, as far as it can tell. */
export function lateAnswers(kept: KeptAnswers, review?: readonly AttemptReviewItem[]) {
  return Object.entries(kept).filter(([id, { choice }]) => {
    const counted = review?.find((each) => each.id === id);
    return counted ? counted.choice !== choice : choice !== null;
  }).length;
}

export function useLateAnswers(attemptId: string, review?: readonly AttemptReviewItem[]) {
  const [kept, setKept] = useState<KeptAnswers | null>(null);
  useEffect(() => void keptAnswers(attemptId).then(setKept), [attemptId]);
  return kept ? lateAnswers(kept, review) : 0;
}
