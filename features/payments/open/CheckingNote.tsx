import type { ReactNode } from 'react';
import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Note } from '@/kit/cards/Note';

interface CheckingNoteProps {
  /** It would have arrived by now. */
  isLate?: boolean;
  text?: string;
  action?: ReactNode;
}

/** Stands where a payment that was opened may still arrive. */
export function CheckingNote({ isLate = false, text, action }: CheckingNoteProps) {
  const { checkout } = useStrings();
  return (
    <View role="status">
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
