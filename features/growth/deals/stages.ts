import type { BrandDealStage } from '@/contract/brands';

export const STAGES = ['new', 'negotiating', 'live', 'done', 'declined'] as const;

/** What the list of deals is sorted into. */
export const BUCKETS = ['new', 'negotiating', 'live', 'done'] as const;
export type Bucket = (typeof BUCKETS)[number];

/** A declined deal is over, as a finished one is. */
export const stageOf = (status: BrandDealStage): Bucket => (status === 'declined' ? 'done' : status);

const MOST_NOTES = 3000;

/** The notes with one more line; what is beyond their room is cut off. */
export const notesWith = (notes: string | null, line: string) =>
  [notes, line].filter(Boolean).join('\n').slice(0, MOST_NOTES);
