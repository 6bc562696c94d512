/*
 * Draws one selectable chip. It keeps no state: a press only calls back, and the look changes once
 * the caller passes a new `on`.
 */
import { StyleSheet } from 'react-native';

import { Press } from '../../../press/Press';
import { tapSlop } from '../../../buttons/tapSlop';
import { Text } from '../../../text/Text';
import { typeStyle } from '../../../text/typeScale';
import { useTheme } from '../../../theme/useTheme';

interface LChoiceProps {
  label: string;
  on: boolean;
  /** Without it the chip only shows what is chosen. */
  onPress?: () => void;
  /** A day of the week. */
  square?: boolean;
}

/**
 * Without `onPress` the chip is both disabled and announced as such, while its colours still
 * follow `on` alone.
 */
export function LChoice({ label, on, onPress, square = false }: LChoiceProps) {
  const { c } = useTheme();
  return (
    <Press
      role="button"
      accessibilityState={{ selected: on, disabled: !onPress }}
      disabled={!onPress}
      hitSlop={tapSlop(44, 40)}
      onPress={onPress}
      style={[styles.chip, square && styles.day, { backgroundColor: on ? c.primarySolid : c.inset }]}
    >
      <Text numberOfLines={1} style={[typeStyle('chip'), { color: on ? '#FFFFFF' : c.ink }]}>
        {label}
      </Text>
    </Press>
  );
}

/**
 * `day` stands after `chip` in the style list and replaces its side padding of 14 with 2, so that
 * seven chips fit on one line, each at most 56 wide.
 */
const styles = StyleSheet.create({
  chip: {
    minHeight: 40,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderRadius: 14,
    borderCurve: 'continuous',
  },
  day: { flex: 1, minWidth: 0, maxWidth: 56, paddingHorizontal: 2 },
});
