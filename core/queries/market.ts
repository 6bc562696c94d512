import { type QueryClient, queryOptions } from '@tanstack/react-query';
import type { OrderLane } from '@/contract/market';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

const at = (communityId: string) => ({ params: { path: { communityId } } });

const PREFETCH_FRESH_MS = 10_000;

/** Parts that are absent leave no gap: a key without its id is the key of the list. */
export const marketKey = (communityId: string, ...parts: (string | null | undefined)[]) =>
  typedKey(
    'communities',
    communityId,
    'market',
    ...parts.filter((part) => part !== null && part !== undefined),
  );

export const marketQuery = (communityId: string) =>
  queryOptions({
    queryKey: marketKey(communityId, 'shop'),
    queryFn: () => answerOf(api.GET('/v1/communities/{communityId}/market', at(communityId))),
  });

export const fetchMarketProduct = (communityId: string, productId: string) =>
  answerOf(
    api.GET('/v1/communities/{communityId}/market/products/{productId}', {
      params: { path: { communityId, productId } },
    }),
  );

/** One entry for all that show the product: its page, cards, looks. */
export const marketProductQuery = (communityId: string, productId: string) =>
  queryOptions({
    queryKey: marketKey(communityId, 'shop', productId),
    queryFn: () => fetchMarketProduct(communityId, productId),
  });

/** For the creator, and for whoever has bought the pack. */
export const packPromptsQuery = (communityId: string, productId: string) =>
  queryOptions({
    queryKey: typedKey('communities', communityId, 'products', productId, 'prompts'),
    queryFn: () =>
      answerOf(
        api.GET('/v1/communities/{communityId}/products/{productId}/prompts', {
          params: { path: { communityId, productId } },
        }),
      ),
  });

export function prefetchMarketProduct(client: QueryClient, communityId: string, productId: string) {
  void client.prefetchQuery({ ...marketProductQuery(communityId, productId), staleTime: PREFETCH_FRESH_MS });
}

export const retiredProductQuery = (communityId: string, productId: string) =>
  queryOptions({
    queryKey: marketKey(communityId, 'retired', productId),
    queryFn: () =>
      answerOf(
        api.GET('/v1/communities/{communityId}/market/products/{productId}/retired', {
          params: { path: { communityId, productId } },
        }),
      ),
    enabled: productId !== '',
    retry: false,
  });

export function pincodeQuery(communityId: string, typedPincode: string, typedState: string) {
  const pincode = typedPincode.trim();
  const state = typedState.trim();
  return queryOptions({
    queryKey: marketKey(communityId, 'pincode', pincode, state.toLowerCase()),
    queryFn: () =>
      answerOf(
        api.GET('/v1/communities/{communityId}/market/pincode/{pincode}', {
          params: { path: { communityId, pincode }, query: { state } },
        }),
      ),
    enabled: /^\d{6}$/.test(pincode),
    staleTime: Infinity,
  });
}

export const myMarketOrdersQuery = (communityId: string) =>
  queryOptions({
    queryKey: marketKey(communityId, 'my-orders'),
    queryFn: async () =>
      (await answerOf(api.GET('/v1/communities/{communityId}/market/orders', at(communityId)))).orders,
  });

export const myMarketOrderQuery = (communityId: string, orderId: string) =>
  queryOptions({
    queryKey: marketKey(communityId, 'my-orders', orderId),
    queryFn: () =>
      answerOf(
        api.GET('/v1/communities/{communityId}/market/orders/{orderId}', {
          params: { path: { communityId, orderId } },
        }),
      ),
    enabled: communityId !== '' && orderId !== '',
  });

export const giftOptionsQuery = (communityId: string) =>
  queryOptions({
    queryKey: marketKey(communityId, 'gift-options'),
    queryFn: () => answerOf(api.GET('/v1/communities/{communityId}/market/gifts/options', at(communityId))),
  });

export const manageProductsQuery = (communityId: string) =>
  queryOptions({
    queryKey: marketKey(communityId, 'manage', 'products'),
    queryFn: () => answerOf(api.GET('/v1/communities/{communityId}/market/manage/products', at(communityId))),
  });

export const manageProductQuery = (communityId: string, productId = '') =>
  queryOptions({
    queryKey: marketKey(communityId, 'manage', 'products', 'detail', productId || 'new'),
    queryFn: () =>
      answerOf(
        api.GET('/v1/communities/{communityId}/market/manage/products/{productId}', {
          params: { path: { communityId, productId } },
        }),
      ),
    enabled: productId !== '',
  });

export const couponsQuery = (communityId: string) =>
  queryOptions({
    queryKey: marketKey(communityId, 'manage', 'coupons'),
    queryFn: async () =>
      (await answerOf(api.GET('/v1/communities/{communityId}/market/manage/coupons', at(communityId))))
        .coupons,
  });

/** "buyers" keeps their addresses from being stored on the phone. */
export const manageOrdersKey = (communityId: string) => marketKey(communityId, 'manage', 'buyers');

/** So many of a lane are read, unless more are asked for. */
const LANE_MOST = 50;

export const manageOrdersQuery = (communityId: string, lane: OrderLane, limit = LANE_MOST) =>
  queryOptions({
    queryKey: [...manageOrdersKey(communityId), lane, ...(limit === LANE_MOST ? [] : [limit])],
    queryFn: () =>
      answerOf(
        api.GET('/v1/communities/{communityId}/market/manage/orders', {
          params: { path: { communityId }, query: { tab: lane, limit } },
        }),
      ),
  });

export const manageOrderQuery = (communityId: string, orderId: string) =>
  queryOptions({
    queryKey: [...manageOrdersKey(communityId), 'detail', orderId],
    queryFn: () =>
      answerOf(
        api.GET('/v1/communities/{communityId}/market/manage/orders/{orderId}', {
          params: { path: { communityId, orderId } },
        }),
      ),
  });

export const managePicksQuery = (communityId: string) =>
  queryOptions({
    queryKey: marketKey(communityId, 'manage', 'picks'),
    queryFn: () => answerOf(api.GET('/v1/communities/{communityId}/market/manage/picks', at(communityId))),
  });

export const manageComparisonsQuery = (communityId: string) =>
  queryOptions({
    queryKey: marketKey(communityId, 'manage', 'comparisons'),
    queryFn: async () =>
      (await answerOf(api.GET('/v1/communities/{communityId}/market/manage/comparisons', at(communityId))))
        .comparisons,
  });
