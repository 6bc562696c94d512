/*
 * Offers two chip controls: a strip that scrolls sideways for one choice, and a wrapping group of
 * checkboxes for several. Neither keeps state, so a chip changes its look after the caller passes
 * new props. Both share the chip's shape and differ in colours, roles and how a press is reported.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { radius } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';

export interface FilterOption<Key extends string> {
  /** None for the option that stands for all. */
  key?: Key | null;
  label: string;
  /**
   * Zero is treated like a missing count and shows no pill.
   */
  count?: number;
}

interface FilterChipsProps<Key extends string> {
  options: readonly FilterOption<Key>[];
  value: Key | null | undefined;
  onChange: (key: Key | null) => void;
}

/** One choice, in a strip that scrolls sideways. */
export function FilterChips<Key extends string>({ options, value = null, onChange }: FilterChipsProps<Key>) {
  const { c, isDark } = useTheme();
  // The chosen chip is filled with c.ink, so its text needs the opposite tone: near-black in the
  // dark theme and white in the light one. The pill is a thin veil of that same tone.
  const chosen = isDark
    ? { ink: '#0D111C', pill: 'rgba(13,17,28,0.14)' }
    : { ink: '#FFFFFF', pill: 'rgba(255,255,255,0.22)' };
  return (
    <ScrollView
      horizontal
      role="radiogroup"
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.strip}
    >
      {options.map(({ key = null, label, count }) => {
        // Defaults turn a missing key and a missing value into null, so the option without a key
        // is on when nothing is chosen. Without them, undefined and null would fail the strict
        // comparison.
        const on = key === value;
        const color = on ? chosen.ink : c.ink2;
        // The keyless option gets '' as its React key, so a list can hold one such option and no
        // other whose key is ''. A press on it reports null. The hit slop of 5 above and below
        // brings the 34-high chip to 44 for touch.
        return (
          <Press
            key={key ?? ''}
            role="radio"
            aria-selected={on}
            aria-checked={on}
            hitSlop={5}
            onPress={() => onChange(key)}
            style={[styles.chip, { backgroundColor: on ? c.ink : c.sheet }]}
          >
            <Text style={[styles.label, { color }]}>{label}</Text>
            {count ? (
              <View style={[styles.pill, { backgroundColor: on ? chosen.pill : c.inset }]}>
                <Text style={[styles.count, { color }]}>{count}</Text>
              </View>
            ) : null}
          </Press>
        );
      })}
    </ScrollView>
  );
}

/**
 * An option carries its own state and handler, so the group itself has no value and no shared
 * onChange; the caller decides what a press does to the others.
 */
export interface CheckOption {
  key: string;
  label: string;
  on: boolean;
  onPress: () => void;
}

/** Several choices, in rows. */
export function ChipWrap({ options }: { options: readonly CheckOption[] }) {
  // Neighbours are 6 apart and reach out by 3, so their touch areas meet without overlapping. Text
  // on a ticked chip is white in both themes.
  const { c } = useTheme();
  return (
    <View style={styles.wrap}>
      {options.map(({ key, label, on, onPress }) => (
        <Press
          key={key}
          role="checkbox"
          aria-checked={on}
          hitSlop={3}
          onPress={() => onPress()}
          style={[styles.chip, { backgroundColor: on ? c.primarySolid : c.sheet }]}
        >
          <Text style={[styles.label, { color: on ? '#FFFFFF' : c.ink2 }]}>{label}</Text>
        </Press>
      ))}
    </View>
  );
}

/**
 * The chip style is shared by both controls, so a change of its height also changes the touch
 * sizes worked out from their hit slops.
 */
const styles = StyleSheet.create({
  strip: { gap: 8, paddingHorizontal: 16 },
  wrap: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 34,
    paddingHorizontal: 12,
    borderRadius: 10,
  },
  label: typeStyle('chip'),
  pill: {
    minWidth: 18,
    minHeight: 18,
    paddingHorizontal: 5,
    borderRadius: radius.pill,
    alignItems: 'center',
    justifyContent: 'center',
  },
  count: typeStyle('badge'),
});
