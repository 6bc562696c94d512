import type { ReactNode } from 'react';
import { View } from 'react-native';

/** Cards that may each draw nothing. The last, empty view keeps a gap below them only when there is one. */
export const CardStack = ({ children }: { children: ReactNode }) => (
  <View style={{ gap: 12 }}>
    {children}
    <View />
  </View>
);
