import type { ReactNode } from 'react';
import { View } from 'react-native';

import { ActionBar } from '../buttons/ActionBar';
import { useSafeBottom } from '../layout/safeBottom';
import { Screen, type ScreenProps } from './Screen';
import { useActionBarRoom } from '../buttons/useActionBarRoom';

interface ActionScreenProps extends Omit<ScreenProps, 'bar'> {
  /** The top bar. */
  top?: ReactNode;
  /** The page's main buttons, which float at its foot. */
  bar?: ReactNode;
  sum?: string;
  amount?: string;
}

/** A page whose main buttons stay in reach. */
export function ActionScreen({ top, bar, sum, amount, children, ...frame }: ActionScreenProps) {
  const room = useActionBarRoom();
  const bottomInset = useSafeBottom();
  return (
    <View style={{ flex: 1 }}>
      <Screen lowBloom={!bar} {...frame} bar={top}>
        {children}
        {bar ? room.spacer : null}
      </Screen>
      {bar ? (
        <ActionBar sum={sum} amount={amount} bottomInset={bottomInset} onLayout={room.onLayout}>
          {bar}
        </ActionBar>
      ) : null}
    </View>
  );
}
