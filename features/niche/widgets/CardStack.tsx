import type { ReactNode } from 'react';
import { View } from 'react-native';

/** Cards that may each draw nothing. An empty view keeps the gap above or below them only when there is one. */
export const CardStack = ({ gap, children }: { gap: 'above' | 'below'; children: ReactNode }) => (
  <View style={{ gap: 12 }}>
    {gap === 'above' ? <View /> : null}
    {children}
    {gap === 'below' ? <View /> : null}
  </View>
);
