import type { ReactNode } from 'react';
import { View } from 'react-native';

import { useTheme } from '@/kit/theme/useTheme';

import { widgetStyles } from './widgetStyles';

export function WidgetSheet({ children }: { children: ReactNode }) {
  const { c } = useTheme();
  return <View style={[widgetStyles.sheet, { backgroundColor: c.sheet }]}>{children}</View>;
}
