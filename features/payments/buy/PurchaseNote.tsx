import { useErrorText } from '@/core/api/useErrorText';
import { useStrings } from '@/core/locale/useStrings';
import { Note } from '@/kit/cards/Note';

import { CheckingNote } from '../open/CheckingNote';
import type { EarlierPayment } from '../open/useOpenPayment';
import type { PurchaseState } from './usePurchase';

export function BoughtNote({ justPaid }: { justPaid: boolean }) {
  const { buy } = useStrings();
  return (
    <Note
      tone="mint"
      kitIcon="check"
      title={justPaid ? buy.paid : buy.youOwnThis}
      text={justPaid ? buy.paidHint : buy.youOwnThisHint}
    />
  );
}

interface PurchaseNoteProps {
  state: PurchaseState;
  earlier: EarlierPayment;
}

/** Why the last press has not led to the thing; nothing after a cancel. */
export function PurchaseNote({ state, earlier }: PurchaseNoteProps) {
  const { checkout } = useStrings();
  const explain = useErrorText();
  const outcome = state.step === 'ended' ? state.outcome : null;
  const trouble = state.step === 'refused' ? explain(state.error) : outcome === 'failed' && checkout.failed;
  // Whoever was invited to pay again reads what came of it.
  if (outcome === 'unconfirmed' || earlier === 'awaited' || (earlier && !trouble))
    return <CheckingNote earlier={earlier} />;
  if (!trouble) return null;
  return <Note tone="red" kitIcon="alert" text={trouble} />;
}
