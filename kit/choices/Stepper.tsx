import { StyleSheet, View } from 'react-native';

import { tap } from '../feedback';
import { Press } from '../press/Press';
import { tapSlop } from '../buttons/tapSlop';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import { useTheme } from '../theme/useTheme';

interface StepperProps {
  value: number;
  onChange: (value: number) => void;
  min?: number;
  max?: number;
  /** What is counted, for screen readers. */
  label?: string;
}

/** Less, the number, more. */
export function Stepper({ value, onChange, min = 0, max = 99, label }: StepperProps) {
  const { c } = useTheme();
  const button = (sign: '−' | '+', step: number, enabled: boolean) => (
    <Press
      role="button"
      aria-label={label ? `${label} ${sign}` : sign}
      accessibilityState={{ disabled: !enabled }}
      disabled={!enabled}
      hitSlop={{ ...tapSlop(36), ...(step < 0 ? { right: 0 } : { left: 0 }) }}
      onPress={() => {
        tap();
        onChange(value + step);
      }}
      style={[styles.button, !enabled && styles.off]}
    >
      <Text style={[typeStyle('value'), { color: c.primaryStrong }]}>{sign}</Text>
    </Press>
  );
  return (
    <View style={[styles.row, { backgroundColor: c.inset }]}>
      {button('−', -1, value > min)}
      <Text style={[typeStyle('value'), styles.value, { color: c.ink }]}>{value}</Text>
      {button('+', 1, value < max)}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', height: 36, borderRadius: 11 },
  button: { width: 36, height: 36, alignItems: 'center', justifyContent: 'center' },
  value: { minWidth: 28, textAlign: 'center' },
  off: { opacity: 0.4 },
});
