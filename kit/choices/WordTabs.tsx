/*
 * Draws a row of words as tabs, each with an optional count, and a bar under the chosen one. The
 * caller holds the chosen key; the bar belongs to the tab itself, so it jumps to the new word
 * without sliding.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { tap } from '../feedback';
import { Count } from '../marks/Count';
import { Press } from '../press/Press';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import { useTheme } from '../theme/useTheme';

interface WordTabsProps<Key extends string> {
  /**
   * A count of 0 is treated like a missing one and shows no badge.
   */
  tabs: readonly { key: Key; label: string; count?: number }[];
  value: Key;
  onChange: (key: Key) => void;
  style?: StyleProp<ViewStyle>;
}

/** Words to choose from, the chosen one underlined. */
export function WordTabs<Key extends string>({ tabs, value, onChange, style }: WordTabsProps<Key>) {
  const { c } = useTheme();
  return (
    <View role="tablist" style={[styles.row, style]}>
      {tabs.map(({ key, label, count }) => {
        const selected = key === value;
        return (
          <Press
            key={key}
            feel="none"
            role="tab"
            accessibilityState={{ selected }}
            hitSlop={{ top: 8, bottom: 8, left: 8, right: 8 }}
            onPress={() => {
              // Feedback comes only with a change, while onChange also runs for the tab already
              // chosen.
              if (!selected) tap();
              onChange(key);
            }}
            style={styles.tab}
          >
            <Text numberOfLines={1} style={[typeStyle('tabs'), { color: selected ? c.ink : c.ink3 }]}>
              {label}
            </Text>
            {count ? <Count n={count} size="xs" /> : null}
            {selected ? <View style={[styles.bar, { backgroundColor: c.primary }]} /> : null}
          </Press>
        );
      })}
    </View>
  );
}

/**
 * The bar lies in the tab's bottom padding: 8 minus its height of 3 leaves 5 below the word. The
 * gap of 22 exceeds the two hitSlops of 8 that face each other, so touch areas do not overlap.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 22, paddingHorizontal: 4, marginTop: 14, marginBottom: 10 },
  tab: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingBottom: 8, flexShrink: 1 },
  bar: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 3, borderRadius: 1.5 },
});
