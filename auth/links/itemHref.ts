import type { ItemSlug } from './itemKinds';

/** The page of each kind below `/(app)/community/[id]`, and its parameter that names the item. */
const PAGES: Record<ItemSlug, [page: string, param?: string]> = {
  group: ['groups/[groupId]/about', 'groupId'],
  course: ['courses/[courseId]', 'courseId'],
  product: ['market/products/[productId]', 'productId'],
  event: ['events/[eventId]', 'eventId'],
  session: ['events/book', 'type'],
  consult: ['consult'],
  batch: ['batches/[batchId]', 'batchId'],
  program: ['programs/[programId]', 'programId'],
  tests: ['tests/series/[productId]', 'productId'],
  report: ['consult/start', 'reportTypeId'],
  style: ['made-to-order/style/[styleId]', 'styleId'],
  live: ['live/[sessionId]', 'sessionId'],
  tournament: ['tournaments/[tournamentId]', 'tournamentId'],
  challenge: ['growth/challenges/[challengeId]', 'challengeId'],
  giveaway: ['growth/giveaways/[giveawayId]', 'giveawayId'],
};

/** The page of an item in its community; nothing for kinds without one. */
export function itemHref(slug: string, itemId: string, communityId: string) {
  if (!Object.hasOwn(PAGES, slug)) return undefined;
  const [page, param] = PAGES[slug as ItemSlug];
  const params: Record<string, string> = { id: communityId, ...(param && { [param]: itemId }) };
  return { pathname: `/(app)/community/[id]/${page}`, params };
}
