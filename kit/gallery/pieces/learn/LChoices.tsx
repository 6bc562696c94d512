import type { ReactNode } from 'react';
import { View } from 'react-native';

/** `LChoice` chips in lines, or the seven days side by side. */
export const LChoices = ({ children, days = false }: { children: ReactNode; days?: boolean }) => (
  <View style={{ flexDirection: 'row', flexWrap: days ? 'nowrap' : 'wrap', gap: days ? 6 : 8 }}>
    {children}
  </View>
);
