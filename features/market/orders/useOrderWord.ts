import type { OrderItem } from '@/contract/orders';
import { useStrings } from '@/core/locale/useStrings';

import { isByHand } from './orderFiles';

export type WordTone = 'accent' | 'gold' | 'grey' | 'green' | 'red';

export interface OrderWord {
  key: 'toPay' | 'onWay' | 'delivered' | 'packing' | 'other';
  word: string;
  tone: WordTone;
}

interface WordedOrder {
  status: string;
  totalPaise?: number;
  items: readonly OrderItem[];
}

/** What cost nothing was called off: no money went back. */
export const endedAs = <Status extends string>({
  status,
  totalPaise,
}: {
  status: Status;
  totalPaise?: number;
}) => (status === 'refunded' && totalPaise === 0 ? 'cancelled' : status);

const TONES = { toPay: 'red', onWay: 'accent', delivered: 'green', packing: 'grey' } as const;

function keyOf({ status, items }: WordedOrder): OrderWord['key'] {
  const has = (kind: string) => items.some((item) => item.kind === kind);
  if (status === 'pending') return 'toPay';
  if (status === 'shipped') return 'onWay';
  if (status === 'delivered') return 'delivered';
  if ((status === 'paid' || status === 'packed') && has('physical')) return 'packing';
  return status === 'paid' && has('digital') && !isByHand(items) ? 'delivered' : 'other';
}

/** Where an order is, in one word. */
export function useOrderWord() {
  const {
    community: { orders: ordersWords },
    orders,
  } = useStrings();
  const statuses: Partial<Record<string, string>> = orders.status;
  return (order: WordedOrder): OrderWord => {
    const key = keyOf(order);
    if (key !== 'other') return { key, word: ordersWords.words[key], tone: TONES[key] };
    const status = endedAs(order);
    return { key, word: statuses[status] ?? status, tone: status === 'failed' ? 'red' : 'grey' };
  };
}
