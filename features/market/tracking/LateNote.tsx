import type { MarketOrder } from '@/contract/marketOrders';
import { useStrings } from '@/core/locale/useStrings';
import { Note } from '@/kit/cards/Note';

interface LateNoteProps {
  order: MarketOrder;
  /** Their first name. */
  creator: string;
  /** Whoever has left can't write to the creator. */
  canAsk: boolean;
}

/** What to do about a parcel that is late. */
export function LateNote({ order: { status, totalPaise }, creator, canAsk }: LateNoteProps) {
  const { late, lateReturn } = useStrings().memberOrders;
  const text = late(creator, canAsk, totalPaise > 0);
  const hasCome = canAsk && status === 'shipped';
  return <Note tone="gold" kitIcon="clock" text={hasCome ? `${text} ${lateReturn(creator)}` : text} />;
}
