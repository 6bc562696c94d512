import type { ReactNode } from 'react';
import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Note } from '@/kit/cards/Note';

import type { EarlierPayment } from './useOpenPayment';

interface CheckingNoteProps {
  earlier?: EarlierPayment;
  text?: string;
  action?: ReactNode;
}

/** Stands where a payment that was opened may still arrive. */
export function CheckingNote({ earlier = 'awaited', text, action }: CheckingNoteProps) {
  const { checkout } = useStrings();
  const isLate = earlier === 'late';
  return (
    <View role="status" aria-live="polite">
      <Note
        tone="gold"
        kitIcon="clock"
        title={isLate ? checkout.noneArrived : checkout.checking}
        text={text ?? (isLate ? checkout.noneArrivedHint : checkout.notConfirmed)}
        action={action}
      />
    </View>
  );
}
