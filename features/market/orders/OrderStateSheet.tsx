import type { ReactNode } from 'react';
import { View } from 'react-native';

import type { Order } from '@/contract/orders';
import { useStrings } from '@/core/locale/useStrings';
import { Sheet } from '@/kit/sheet/Sheet';
import { Text } from '@/kit/text/Text';
import { useNow } from '@/kit/useNow';

import { canPayNow, useHoldUntil } from './hold';
import { StatusWord } from './StatusWord';
import { endedAs, useOrderWord } from './useOrderWord';

interface OrderStateSheetProps {
  /** The sheet is closed without one. */
  order: Order | null;
  onClose: () => void;
  /** What can be done about it. */
  footer?: ReactNode;
}

/** Says what an order's word means. */
export function OrderStateSheet({ order, onClose, footer }: OrderStateSheetProps) {
  const {
    community: { orders: texts },
    qaMisc,
  } = useStrings();
  const wordOf = useOrderWord();
  const holdUntil = useHoldUntil();
  const now = useNow();
  if (!order) return null;
  const { key, word, tone } = wordOf(order);
  const meanings: Partial<Record<string, string>> = qaMisc.purchases.meanings;
  const isHeld = key === 'toPay' && canPayNow(order, now);
  const isDownload = key === 'delivered' && order.items.every(({ kind }) => kind !== 'physical');
  const told = key === 'other' ? endedAs(order) : key;
  // A slow bank may have taken the money of an order that has ended.
  const { neverPaid: cancelled, failedLine: failed } = texts.state;
  const said: typeof meanings = order.totalPaise > 0 ? { ...meanings, cancelled, failed } : meanings;
  const meaning = key === 'toPay' ? !isHeld && texts.lapsed : said[isDownload ? 'paid' : told];
  return (
    <Sheet open onClose={onClose} title={order.items[0]?.name} footer={footer}>
      <View style={{ gap: 10, alignItems: 'flex-start' }}>
        <StatusWord text={word} tone={tone} />
        {meaning ? <Text>{meaning}</Text> : null}
        {isHeld ? <Text variant="m">{texts.heldUntil(holdUntil(order.createdAt, now))}</Text> : null}
      </View>
    </Sheet>
  );
}
