/*
 * Checks which card kind `useV7bOfferKind` gives an offer, from the niche and the offer's detail
 * placed in the query cache. Each row names the case, the niche, the offer, the detail and the
 * expected kind. A null niche or detail is left out of the cache, which stands for a read without
 * an answer yet.
 */
import { onlineManager, QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { renderHook } from '@testing-library/react-native';

import type { OfferCardData } from '@/contract/offers';
import { communityQuery } from '@/core/queries/community';
import { courseQuery } from '@/core/queries/courses';
import { marketProductQuery } from '@/core/queries/market';
import { sampleOffers } from '@/features/gallery/sampleOffers';

import { useV7bOfferKind } from './useV7bOfferKind';

/**
 * Each sample gets the id "item", so that it meets the detail stored under that id below.
 */
const sample = (kind: string): OfferCardData => ({
  ...sampleOffers.find((offer) => offer.kind === kind)!,
  id: 'item',
});
const [course, event, cap] = [sample('course'), sample('event'), sample('product')];
const trip = { ...event, event: { ...event.event!, trip: true } };
const digital = (title: string) => ({ ...cap, title, product: { physical: false, stock: null } });
const lessons = (...kinds: string[]) => ({ modules: [{ lessons: kinds.map((kind) => ({ kind })) }] });

// In the last column null means no special card, and undefined that the answer is still open. A
// trip without a known niche is open, but a plain event is settled as null without one.
test.each<[string, string | null, OfferCardData, object | null, string | null | undefined]>([
  ['a trip', 'fitness', trip, null, 'trip'],
  ['a trip', 'wellness', trip, null, 'retreat'],
  ['a trip', null, trip, null, undefined],
  ['a plain event', null, event, null, null],
  ['a course', 'fitness', course, null, null],
  ['a course that is still read', 'wellness', course, null, undefined],
  ['a course to listen to', 'wellness', course, lessons('audio', 'audio'), 'guidedAudio'],
  ['a course with a film', 'wellness', course, lessons('audio', 'video'), null],
  ['a guide', 'travel', digital('Cafés of Goa'), { category: null }, 'mapGuide'],
  ['a plan', 'travel', digital('Goa'), { category: 'Itineraries' }, null],
  ['a product that may be a thing', 'travel', { ...cap, product: undefined }, { category: null }, null],
  ['a look book', 'lifestyle_fashion', digital('Diwali Look Book'), { category: null }, 'lookbook'],
])('%s in the niche %s', async (_, niche, offer, detail, kind) => {
  // Offline, queries pause and do not fetch, so a missing entry stays pending and no request is
  // sent.
  onlineManager.setOnline(false);
  // Infinite times keep the seeded entries fresh and in the cache for the whole test.
  const client = new QueryClient({ defaultOptions: { queries: { staleTime: Infinity, gcTime: Infinity } } });
  const { queryKey } = offer.kind === 'course' ? courseQuery('item') : marketProductQuery('c', 'item');
  if (niche) client.setQueryData([...communityQuery('c').queryKey], { niche });
  if (detail) client.setQueryData([...queryKey], detail);
  const { result } = await renderHook(() => useV7bOfferKind('c', offer), {
    wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
  });
  // `toBe` tells null from undefined, which the rows depend on.
  expect(result.current).toBe(kind);
});
