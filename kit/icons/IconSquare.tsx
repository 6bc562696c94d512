/*
 * Draws a pressable square with one icon in it, either in the quiet inset colours or in the accent
 * pair from miniAccent. The icon carries no text, so the required label is what names the button
 * to a screen reader.
 */
import { StyleSheet } from 'react-native';

import { miniAccent } from '../buttons/buttonLooks';
import { AnyIcon, type AnyIconName } from './AnyIcon';
import { Press } from '../press/Press';
import { useTheme } from '../theme/useTheme';

interface IconSquareProps {
  icon: AnyIconName;
  label: string;
  accent?: boolean;
  onPress: () => void;
}

/** A small square button at the end of a line. */
export function IconSquare({ icon, label, accent = false, onPress }: IconSquareProps) {
  const { c } = useTheme();
  const { bg, ink } = accent ? miniAccent(c) : { bg: c.inset, ink: c.ink };
  return (
    <Press
      role="button"
      aria-label={label}
      hitSlop={4}
      onPress={onPress}
      style={[styles.square, { backgroundColor: bg }]}
    >
      <AnyIcon name={icon} size={16} color={ink} />
    </Press>
  );
}

/**
 * The side of 36 and the hitSlop of 4 on each edge together ask for a touch area of 44.
 */
const styles = StyleSheet.create({
  square: {
    width: 36,
    height: 36,
    flexShrink: 0,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    borderCurve: 'continuous',
  },
});
