import { grouped } from '../../grouped';

/** Shown before a test is taken again for practice. */
export const practisePurpose = (score: string | null, rank: number | null) => {
  if (score === null) return 'Practice has no rank. Your first score stays.';
  return rank === null
    ? `Practice has no rank. Your first score, ${score}, stays.`
    : `Practice has no rank. Your first score, ${score}, and your rank, ${grouped(rank)}, stay.`;
};
