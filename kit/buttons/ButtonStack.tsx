import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { gap } from '../theme/sizes';

/** Buttons one under the other. */
export const ButtonStack = ({ children, style }: { children?: ReactNode; style?: StyleProp<ViewStyle> }) => (
  <View style={[{ gap: gap.buttons }, style]}>{children}</View>
);
