/** What has a page of its own in a community. */
export const ITEM_SLUGS = [
  'group',
  'course',
  'product',
  'event',
  'session',
  'consult',
  'batch',
  'program',
  'tests',
  'report',
  'style',
  'live',
  'tournament',
  'challenge',
  'giveaway',
] as const;

export type ItemSlug = (typeof ITEM_SLUGS)[number];

/** What a link can be shared of. */
export const SHARE_SLUGS = [...ITEM_SLUGS, 'post', 'job', 'reel'] as const;

export type ShareSlug = (typeof SHARE_SLUGS)[number];

export const isItemSlug = (text: string | null | undefined): text is ItemSlug =>
  (ITEM_SLUGS as readonly unknown[]).includes(text);

export const isShareSlug = (text: string | null | undefined): text is ShareSlug =>
  (SHARE_SLUGS as readonly unknown[]).includes(text);

/** The word of an item's main action. */
export function buyVerb(slug: string) {
  if (slug === 'event' || slug === 'session') return 'book';
  if (slug === 'group') return 'joinGroup';
  return slug === 'consult' ? 'ask' : 'buy';
}
