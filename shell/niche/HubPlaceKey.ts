/** A place of a community where members learn, book, buy or follow something. */
export type HubPlaceKey =
  | 'learn'
  | 'shop'
  | 'one'
  | 'events'
  | 'challenges'
  | 'call'
  | 'work'
  | 'batches'
  | 'picks'
  | 'tasks'
  | 'alerts'
  | 'programs'
  | 'tests'
  | 'consult'
  | 'tournaments'
  | 'made_to_order'
  | 'horoscope'
  | 'shopping'
  | 'live'
  | 'mastermind'
  | 'ask'
  | 'recipes'
  | 'itineraries'
  // Only among the sections of what a community sells:
  | 'shop_category'
  | 'reports'
  | 'certificates';

/** The words of a preset for the places. Several may stand for one place. */
export const HUB_KEY_PLACES = {
  courses: 'learn',
  certificates: 'learn',
  shop: 'shop',
  calls: 'one',
  events: 'events',
  camps: 'events',
  challenges: 'challenges',
  ask: 'ask',
  live: 'live',
  made_to_order: 'made_to_order',
  programs: 'programs',
  tests: 'tests',
  batches: 'batches',
  consult: 'consult',
  reports: 'consult',
  tournaments: 'tournaments',
  tasks: 'tasks',
  alerts: 'alerts',
  recipes: 'recipes',
  itineraries: 'itineraries',
  picks: 'picks',
  horoscope: 'horoscope',
  mastermind: 'mastermind',
} as const satisfies Record<string, HubPlaceKey>;
export type HubOrderKey = keyof typeof HUB_KEY_PLACES;

const places: ReadonlyMap<string, HubPlaceKey> = new Map(Object.entries(HUB_KEY_PLACES));

export const hubTileOf = (key: string) => places.get(key);
