import { useStrings } from '@/core/locale/useStrings';
import { Note } from '@/kit/cards/Note';

import { useHoldsPrice } from './sellGate';

interface HeldPriceNoteProps {
  communityId: string;
  /** Of something that is there already. */
  status?: string | null;
  /** The platform keeps no drafts of this kind. */
  noDrafts?: boolean;
}

/** Stands under a price that nobody can be asked for yet: its creator is not verified. */
export function HeldPriceNote({ communityId, status, noDrafts = false }: HeldPriceNoteProps) {
  const { blocked, noteTitle } = useStrings().canSell;
  return useHoldsPrice(communityId, status) ? (
    <Note kitIcon="shield" tone="gold" text={noDrafts ? noteTitle : blocked} />
  ) : null;
}
