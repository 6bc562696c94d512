import type { ReactNode } from 'react';
import { View } from 'react-native';

/** Holds a lone button or tag in the middle of a row or card, at its full size. */
export const Centred = ({ children }: { children: ReactNode }) => (
  <View style={{ alignSelf: 'center', flexShrink: 0 }}>{children}</View>
);
