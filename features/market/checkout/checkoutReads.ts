import { keepPreviousData, type QueryClient, queryOptions } from '@tanstack/react-query';

import type { MarketItem } from '@/contract/market';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { appendItem } from '@/core/cache/listEdits';
import { marketKey, myMarketOrderQuery } from '@/core/queries/market';

interface QuoteRequest {
  items: MarketItem[];
  couponCode?: string;
  giftWrap?: true;
}

export const quotesKey = ['checkout', 'quote'] as const;

/** A price is never kept: every visit asks anew. The last one stays in sight while the next is on its way. */
export const quoteQuery = (communityId: string, body: QuoteRequest) =>
  queryOptions({
    queryKey: [...quotesKey, communityId, body],
    queryFn: () =>
      answerOf(
        api.POST('/v1/communities/{communityId}/market/quote', { params: { path: { communityId } }, body }),
      ),
    placeholderData: keepPreviousData,
    gcTime: 0,
  });

export const lastAddressQuery = (communityId: string) =>
  queryOptions({
    queryKey: marketKey(communityId, 'last-address'),
    queryFn: async () => {
      const { orders } = await answerOf(
        api.GET('/v1/communities/{communityId}/market/orders', { params: { path: { communityId } } }),
      );
      // A gift went to somebody else.
      return orders.find((order) => order.shippingAddress && !order.parcelGift)?.shippingAddress ?? null;
    },
  });

/** Puts a new order where its page and the lists will look for it. */
export async function keepNewOrder(client: QueryClient, communityId: string, orderId: string) {
  const order = await client
    .fetchQuery({ ...myMarketOrderQuery(communityId, orderId), staleTime: 0 })
    .catch(() => null);
  if (!order) return;
  appendItem(client, marketKey(communityId, 'my-orders'), order);
  if (order.shippingAddress && !order.parcelGift)
    client.setQueryData(lastAddressQuery(communityId).queryKey, order.shippingAddress);
}
