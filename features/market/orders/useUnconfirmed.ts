import { create } from 'zustand';

import type { MarketItem } from '@/contract/market';
import { accountNow } from '@/core/cache/sessionOwner';
import { useAuth } from '@/core/session/useAuth';

import { storedList } from '../bag/storedList';
import { HOLD_MS } from './hold';

/** The lines of a bag that an order was made of. */
export interface OrderedBag {
  communityId: string;
  items: MarketItem[];
}

export interface UnconfirmedOrder {
  orderId: string;
  accountId: string | null;
  at: number;
  bag?: OrderedBag;
}

interface Unconfirmed {
  orders: UnconfirmedOrder[];
  note: (orderId: string, bag?: OrderedBag) => void;
  forget: (orderId: string) => void;
}

const stored = storedList<UnconfirmedOrder>(
  'zelmora.unconfirmedOrders',
  ({ at = 0 }) => Date.now() - at < HOLD_MS,
  (orders) => useUnconfirmed.setState({ orders }),
);

/**
 * Orders whose payment was opened and whose end is not known: nothing may invite a second payment for them.
 * They are stored, because a small phone closes the app while the UPI app is in front.
 */
export const useUnconfirmed = create<Unconfirmed>(() => ({
  orders: [],
  note: (orderId, bag) => {
    const entry = { orderId, accountId: accountNow(), at: Date.now() };
    stored.change((orders) => [
      ...orders.filter((order) => order.orderId !== orderId),
      { ...entry, bag: bag ?? orders.find((order) => order.orderId === orderId)?.bag },
    ]);
  },
  forget: (orderId) => stored.change((orders) => orders.filter((order) => order.orderId !== orderId)),
}));

void stored.hydrate();

export const useIsUnconfirmed = (orderId: string) =>
  useUnconfirmed(({ orders }) => orders.some((order) => order.orderId === orderId));

/** My latest such order from this community's bag. */
export function useUnconfirmedBag(communityId: string) {
  const me = useAuth((auth) => auth.session?.account.id);
  return useUnconfirmed(({ orders }) =>
    orders.findLast(({ accountId, bag }) => accountId === me && bag?.communityId === communityId),
  );
}
