const SECTIONS = [
  'learn',
  'shop',
  'one',
  'events',
  'challenges',
  'picks',
  'alerts',
  'live',
  'recipes',
  'itineraries',
  'tasks',
] as const;

/** A place that has a page below "/hub". */
export type HubSection = (typeof SECTIONS)[number];

export const isHubSection = (section: unknown): section is HubSection =>
  SECTIONS.some((each) => each === section);
