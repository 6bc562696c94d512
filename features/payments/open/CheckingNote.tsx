import type { ReactNode } from 'react';
import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Note } from '@/kit/cards/Note';

/** Stands where a payment that was opened may still arrive. */
export function CheckingNote({ text, action }: { text?: string; action?: ReactNode }) {
  const { checkout } = useStrings();
  return (
    <View role="status">
      <Note
        tone="gold"
        kitIcon="clock"
        title={checkout.checking}
        text={text ?? checkout.notConfirmed}
        action={action}
      />
    </View>
  );
}
