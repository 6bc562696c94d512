/*
 * Puts a button on each side of a number to step it by one. The number belongs to the caller: a
 * press only reports the next value through `onChange`, and the row changes once that value comes
 * back as a prop.
 */
import { StyleSheet, View } from 'react-native';

import { tapSlop } from '@/kit/buttons/tapSlop';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { control } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';

interface QtyMinisProps {
  value: number;
  /**
   * Receives the new quantity, not the difference.
   */
  onChange: (value: number) => void;
  min?: number;
  max?: number;
  /** What a screen reader calls the two buttons. */
  less: string;
  more: string;
  inset?: boolean;
}

/**
 * Used for both the drawn square and its touch slop, so the two change together.
 */
const SIDE = control.mini.height;

export function QtyMinis({ value, onChange, min = 1, max = 20, less, more, inset = false }: QtyMinisProps) {
  const { c } = useTheme();
  const step = (sign: string, label: string, next: number) => {
    // Tests the number a press would lead to, so each button locks at its own end. With the
    // default range, value 1 makes the minus lead to 0 and go off, while the plus leads to 2 and
    // stays on.
    const disabled = next < min || next > max;
    return (
      <Press
        feel="round"
        role="button"
        aria-label={label}
        disabled={disabled}
        accessibilityState={{ disabled }}
        hitSlop={tapSlop(SIDE)}
        onPress={() => onChange(next)}
        style={[styles.step, { backgroundColor: inset ? c.inset : c.primarySoft }, disabled && styles.off]}
      >
        <Text style={[typeStyle('price'), { color: inset ? c.ink : c.primaryStrong }]}>{sign}</Text>
      </Press>
    );
  };
  return (
    <View style={styles.line}>
      {step('−', less, value - 1)}
      <Text aria-live="polite" style={styles.value}>
        {value}
      </Text>
      {step('+', more, value + 1)}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 6, flexShrink: 0 },
  step: {
    width: SIDE,
    height: SIDE,
    borderRadius: control.mini.radius,
    alignItems: 'center',
    justifyContent: 'center',
  },
  off: { opacity: 0.4 },
  value: { ...typeStyle('value'), minWidth: 24, textAlign: 'center' },
});
