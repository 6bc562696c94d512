/*
 * Lists the keys of the two colour tables and turns a feature's own name for a kind into one of
 * those keys, or null if none fits.
 */
import { ATTACH_COLORS, type AttachKey, KIND_COLORS, type KindKey } from '../../../theme/kindColors';

export const KIND_KEYS = Object.keys(KIND_COLORS) as KindKey[];
export const ATTACH_KEYS = Object.keys(ATTACH_COLORS) as AttachKey[];

/** Other names that features use for a kind. */
const synonyms: Record<string, KindKey> = {
  courses: 'course',
  programs: 'program',
  'check-in': 'checkin',
  routine: 'checkin',
  'live-class': 'live',
  challenges: 'challenge',
  giveaways: 'giveaway',
  events: 'event',
  products: 'product',
  session: 'call',
  sessions: 'call',
  style: 'mto',
  'made-to-order': 'mto',
  batches: 'batch',
};

export function kindKeyOf(name: string | null | undefined): KindKey | null {
  // Case is dropped first, so `Events` becomes `events` and then, through the synonyms, `event`.
  const word = name?.toLowerCase() ?? '';
  // An own-property check keeps inherited names such as `constructor` from passing as kinds.
  if (Object.hasOwn(KIND_COLORS, word)) return word as KindKey;
  return Object.hasOwn(synonyms, word) ? (synonyms[word] ?? null) : null;
}
