import { useStrings } from '@/core/locale/useStrings';
import { Note } from '@/kit/cards/Note';

import { useHoldsPrice } from './sellGate';

interface HeldPriceNoteProps {
  communityId: string;
  /** Of something that is there already. */
  status?: string | null;
}

/** Stands under a price that nobody can be asked for yet: its creator is not verified. */
export function HeldPriceNote({ communityId, status }: HeldPriceNoteProps) {
  const { blocked } = useStrings().canSell;
  return useHoldsPrice(communityId, status) ? <Note kitIcon="shield" tone="gold" text={blocked} /> : null;
}
