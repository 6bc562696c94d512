import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { Card } from '@/kit/cards/Card';

export const DayCards = ({ children, style }: { children: ReactNode; style?: StyleProp<ViewStyle> }) => (
  <Card kind="bare" divided style={[{ borderRadius: 24 }, style]}>
    {children}
  </Card>
);
