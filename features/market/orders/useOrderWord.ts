import type { OrderItem } from '@/contract/orders';
import { dotted } from '@/core/format/dotted';
import { refundedWords } from '@/core/format/refunded';
import { useStrings } from '@/core/locale/useStrings';
import type { Strings } from '@/strings/Strings';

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
  refundedPaise?: number;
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

/** With a part of the money back an order is "returned", and so is one whose parcel has come back before its money. */
export function statusWords(
  order: Pick<WordedOrder, 'status' | 'totalPaise' | 'refundedPaise'>,
  { orders }: Pick<Strings, 'orders'>,
) {
  const statuses: Partial<Record<string, string>> = orders.status;
  const back = order.status === 'returned' && refundedWords(order.refundedPaise, { orders });
  return back || (statuses[endedAs(order)] ?? order.status);
}

const TONES = { toPay: 'red', onWay: 'accent', delivered: 'green', packing: 'grey' } as const;

function keyOf({ status, items }: WordedOrder): OrderWord['key'] {
  const has = (kind: string) => items.some((item) => item.kind === kind);
  if (status === 'pending') return 'toPay';
  if (status === 'shipped') return 'onWay';
  if (status === 'delivered') return 'delivered';
  if ((status === 'paid' || status === 'packed') && has('physical')) return 'packing';
  return status === 'paid' && has('digital') && !isByHand(items) ? 'delivered' : 'other';
}

/** Where an order is, in one word; with what came back of its money, while some of it has not. */
export function useOrderWord() {
  const {
    community: { orders: ordersWords },
    orders,
  } = useStrings();
  return (order: WordedOrder): OrderWord => {
    const key = keyOf(order);
    const back = order.status === 'refunded' ? null : refundedWords(order.refundedPaise, { orders });
    if (key !== 'other') return { key, word: dotted(ordersWords.words[key], back), tone: TONES[key] };
    const word = statusWords(order, { orders });
    return {
      key,
      word: word === back ? word : dotted(word, back),
      tone: order.status === 'failed' ? 'red' : 'grey',
    };
  };
}
