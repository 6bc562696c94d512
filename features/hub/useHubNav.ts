import { useQueryClient } from '@tanstack/react-query';

import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { prefetchCourse } from '@/core/queries/courses';
import { manageProductsQuery, prefetchMarketProduct } from '@/core/queries/market';
import { useOwnerGuard } from '@/features/payments/owner/useOwnerGuard';
import { courseTop, eventTop, useSeedRow } from '@/shell/skeletons/rowTops';

import type { HubAdd, HubNav } from './HubNav';

const PRODUCT_FORM = 'market/manage/new-product';
const BOOKINGS_MANAGER = 'events/manage/bookings';

/** `title` is the niche's name for one-to-one calls: their pages carry it on. */
export function useHubNav(communityId: string, creator: boolean, title: string | null = null): HubNav {
  const router = useWarmRouter();
  const client = useQueryClient();
  const seed = useSeedRow(communityId);
  const guard = useOwnerGuard(communityId);
  const go = (page: string, params: Record<string, string> = {}) =>
    router.push({ pathname: `/(app)/community/[id]/${page}`, params: { id: communityId, ...params } });
  const titled: Record<string, string> = title ? { title } : {};
  return {
    course: (courseId, course) => {
      if (creator) return go('courses/[courseId]/edit', { courseId, from: 'page' });
      if (course) seed('course', courseId, courseTop(course));
      return go('courses/[courseId]', { courseId });
    },
    warmCourse: (courseId) => void prefetchCourse(client, courseId),
    booking: (bookingId) =>
      creator ? go(BOOKINGS_MANAGER) : go('events/bookings/[bookingId]', { bookingId }),
    book: (type) =>
      guard('book', () => go('events/book', { type }), {
        preview: () => go('events/book', { type, preview: '1' }),
        edit: () => go(BOOKINGS_MANAGER),
      }),
    challenge: ({ id }) => go('growth/challenges/[challengeId]', { challengeId: id }),
    product(productId) {
      const own = creator && client.getQueryData(manageProductsQuery(communityId).queryKey);
      const draft = own && own.products.find(({ id, status }) => id === productId && status === 'draft');
      if (draft) return go(draft.bundle ? 'market/manage/new-bundle' : PRODUCT_FORM, { productId });
      return go('market/products/[productId]', { productId });
    },
    warmProduct: (productId) => prefetchMarketProduct(client, communityId, productId),
    event: (event) => {
      if (creator) return go('events/manage/[eventId]', { eventId: event.id });
      const top = eventTop(event);
      if (top) seed('event', event.id, top);
      return go('events/[eventId]', { eventId: event.id });
    },
    catalogue: () => go('courses'),
    ask: (openConsult, reportTypeId) => (creator ? openConsult() : go('consult/start', { reportTypeId })),
    newCourse: () => go('courses/new'),
    newProduct: () => go(PRODUCT_FORM),
    callSetup: () => go(BOOKINGS_MANAGER, titled),
    newEvent: () => go('events/manage/new'),
    newChallenge: () => go('growth/challenges/new'),
  };
}

export function useHubAdd(communityId: string, title: string | null = null): HubAdd {
  const nav = useHubNav(communityId, true, title);
  return {
    learn: nav.newCourse,
    shop: nav.newProduct,
    one: nav.callSetup,
    events: nav.newEvent,
    challenges: nav.newChallenge,
  };
}
