import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import type { MarketProduct } from '@/contract/market';
import { useStrings } from '@/core/locale/useStrings';
import { myMarketOrdersQuery } from '@/core/queries/market';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';
import { useNow } from '@/kit/useNow';

import { orderHref } from '../marketHrefs';
import { goneOf, holding, useHoldUntil } from '../orders/hold';

/** My unpaid order for what has sold out: it holds the last pieces for me. */
export function useHeldForMe(communityId: string, product: MarketProduct) {
  const now = useNow();
  const enabled = product.kind === 'physical' && goneOf(product).length > 0;
  const orders = useQuery({ ...myMarketOrdersQuery(communityId), enabled }).data;
  return orders && holding(product, orders, now);
}

interface HeldForMeProps {
  communityId: string;
  order: NonNullable<ReturnType<typeof useHeldForMe>>;
}

/** Leads to the payment that it waits for. */
export function HeldForMe({ communityId, order }: HeldForMeProps) {
  const router = useRouter();
  const { community, orders } = useStrings();
  const holdUntil = useHoldUntil();
  return (
    <Note
      kitIcon="clock"
      text={community.orders.heldUntil(holdUntil(order.createdAt))}
      action={
        <Button
          variant="mini"
          title={orders.payNow}
          onPress={() => router.push(orderHref(communityId, order.id))}
        />
      }
    />
  );
}
