import type { KindKey } from '@/kit/theme/kindColors';

import type { HubPlaceKey } from './HubPlaceKey';

/** Something that a creator can make: what everybody can, or what only some niches do. */
export type CreateKind =
  | KindKey
  | 'recipe'
  | 'itinerary'
  | 'activity'
  | 'review'
  | 'look'
  | 'horoscope'
  | 'market_note'
  | 'job_alert'
  | 'deal'
  | 'stream_alert'
  | 'quiz'
  | 'word'
  | 'test'
  | 'task'
  | 'tournament'
  | 'consult'
  | 'pick'
  | 'live_class';

/** What fills each place. */
export const PLACE_CREATE_KINDS: Partial<Record<HubPlaceKey, readonly CreateKind[]>> = {
  learn: ['course'],
  shop: ['product'],
  one: ['call'],
  events: ['event', 'live_class'],
  challenges: ['challenge'],
  live: ['live'],
  made_to_order: ['mto'],
  programs: ['program'],
  tests: ['test'],
  batches: ['batch'],
  consult: ['consult'],
  tournaments: ['tournament'],
  tasks: ['task'],
  alerts: ['market_note', 'job_alert', 'deal'],
  recipes: ['recipe'],
  itineraries: ['itinerary'],
  picks: ['pick'],
  horoscope: ['horoscope'],
};
