import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useLowWindow } from '../layout/windowKind';
import { gap } from '../theme/sizes';
import { ButtonRow } from './ButtonRow';

/**
 * Buttons one under the other. On a phone that lies on its side they would cover the field one types in: there they stand
 * side by side, with the main one at the end.
 */
export function ButtonStack({ children, style }: { children?: ReactNode; style?: StyleProp<ViewStyle> }) {
  const low = useLowWindow();
  if (low) return <ButtonRow style={[styles.mainLast, style]}>{children}</ButtonRow>;
  return <View style={[{ gap: gap.buttons }, style]}>{children}</View>;
}

const styles = StyleSheet.create({ mainLast: { flexDirection: 'row-reverse' } });
