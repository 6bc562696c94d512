/*
 * Steps a number down or up between two limits, with a button on each side of it. Each render
 * works out both next values first, and a button reports its own through onChange; the number
 * changes only when the caller passes it back.
 */
import { StyleSheet, View } from 'react-native';

import { tap } from '../feedback';
import { Press } from '../press/Press';
import { tapSlop } from '../buttons/tapSlop';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import { useTheme } from '../theme/useTheme';

interface StepperProps {
  /** Null shows "–": nothing was chosen yet. */
  value: number | null;
  onChange: (value: number) => void;
  min?: number;
  max?: number;
  /** What is counted, for screen readers. */
  label?: string;
}

/** Less, the number, more. */
export function Stepper({ value, onChange, min = 0, max = 99, label }: StepperProps) {
  const { c } = useTheme();
  const isNone = value === null;
  // From null, the first press lands in the range: with 0 and 99, minus gives 0 and plus gives 1.
  // Math.min keeps plus at the limit when min equals max.
  const less = isNone ? min : value - 1;
  const more = isNone ? Math.min(max, min + 1) : value + 1;
  // Touch areas are not widened towards the number, hence the 0 on the inner side. `enabled`
  // blocks steps past a limit; with null both buttons work.
  const button = (sign: '−' | '+', next: number, enabled: boolean) => (
    <Press
      role="button"
      aria-label={label ? `${label} ${sign}` : sign}
      accessibilityState={{ disabled: !enabled }}
      disabled={!enabled}
      hitSlop={{ ...tapSlop(36), ...(sign === '−' ? { right: 0 } : { left: 0 }) }}
      onPress={() => {
        tap();
        onChange(next);
      }}
      style={[styles.button, !enabled && styles.off]}
    >
      <Text style={[typeStyle('value'), { color: c.primaryStrong }]}>{sign}</Text>
    </Press>
  );
  return (
    <View style={[styles.row, { backgroundColor: c.inset }]}>
      {button('−', less, isNone || value > min)}
      <Text style={[typeStyle('value'), styles.value, { color: c.ink }]}>{value ?? '–'}</Text>
      {button('+', more, isNone || value < max)}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', height: 36, borderRadius: 11 },
  button: { width: 36, height: 36, alignItems: 'center', justifyContent: 'center' },
  value: { minWidth: 28, textAlign: 'center' },
  off: { opacity: 0.4 },
});
