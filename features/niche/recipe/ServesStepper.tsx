/*
 * Draws a minus button, a number and a plus button for choosing how many people to cook for. The
 * number belongs to the parent: a press reports the next value through onChange, and the display
 * changes when the parent passes it back.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { tap } from '@/kit/feedback';
import { KitIcon } from '@/kit/icons/KitIcon';
import { instantPress } from '@/kit/press/instantPress';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

/**
 * RecipePage clamps its starting value with the same limit, so the stepper does not open beyond
 * its own range.
 */
export const SERVES_MAX = 100;

/**
 * The value stays between 1 and SERVES_MAX because the button that would leave the range is
 * disabled: minus at 1, plus at 100.
 */
export function ServesStepper({ value, onChange }: { value: number; onChange: (value: number) => void }) {
  const { c } = useTheme();
  const words = useStrings().lightKinds.recipe;
  // A function that returns an element, not a component: a component defined in here would be a
  // new type on each render and would remount its buttons.
  const button = (label: string, enabled: boolean, next: number, sign: ReactNode) => (
    <Press
      role="button"
      aria-label={label}
      disabled={!enabled}
      hitSlop={5}
      {...instantPress}
      onPress={() => {
        tap();
        onChange(next);
      }}
      style={[styles.button, { backgroundColor: c.sheet }, !enabled && styles.off]}
    >
      {sign}
    </Press>
  );
  return (
    <View style={[styles.pill, { backgroundColor: c.inset }]}>
      {button(words.fewer, value > 1, value - 1, <Text style={[styles.minus, { color: c.ink }]}>−</Text>)}
      <Text aria-live="polite" style={[styles.value, { color: c.ink }]}>
        {value}
      </Text>
      {button(words.more, value < SERVES_MAX, value + 1, <KitIcon name="plus" size={16} color={c.ink} />)}
    </View>
  );
}

/**
 * The pill is 34 + 2 × 4 = 42 high, so a radius of 21 makes its ends round. The minimum width and
 * equal-width digits keep the buttons from shifting between 9 and 10.
 */
const styles = StyleSheet.create({
  pill: { flexDirection: 'row', alignItems: 'center', padding: 4, borderRadius: 21 },
  button: { width: 34, height: 34, borderRadius: 17, alignItems: 'center', justifyContent: 'center' },
  off: { opacity: 0.4 },
  minus: { fontSize: 20, lineHeight: 24 },
  value: { ...typeStyle('itemStrong'), minWidth: 38, textAlign: 'center', fontVariant: ['tabular-nums'] },
});
