/*
 * Draws exclusive choices as tabs of equal width. The caller holds the chosen key: a press reports
 * the tab's key, and the highlight moves once that key comes back as `value`.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import type { ChoiceOption } from '../../../choices/ChoiceOption';
import { Press } from '../../../press/Press';
import { Text } from '../../../text/Text';
import { typeStyle } from '../../../text/typeScale';
import { useTheme } from '../../../theme/useTheme';

interface LTabsProps<Key extends string> {
  options: readonly ChoiceOption<Key>[];
  /**
   * A plain string, wider than `Key`, so a value that matches no option is allowed and leaves
   * every tab without a highlight.
   */
  value: string;
  /** Also called for the tab that is chosen already. */
  onChange: (key: Key) => void;
  /** Stands on a card. */
  inset?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Tabs in one capsule. */
export function LTabs<Key extends string>({
  options,
  value,
  onChange,
  inset = false,
  style,
}: LTabsProps<Key>) {
  const { c, isDark } = useTheme();
  const sunk = isDark ? c.inset : '#F1F4FB';
  return (
    <View role="tablist" style={[styles.capsule, { backgroundColor: inset ? sunk : c.sheet }, style]}>
      {options.map(({ key, label }) => {
        const on = key === value;
        return (
          <Press
            key={key}
            role="tab"
            accessibilityState={{ selected: on }}
            onPress={() => onChange(key)}
            style={[styles.tab, on && { backgroundColor: c.primarySolid }]}
          >
            <Text numberOfLines={1} style={[typeStyle('chip'), { color: on ? '#FFFFFF' : c.ink }]}>
              {label}
            </Text>
          </Press>
        );
      })}
    </View>
  );
}

/**
 * The tab's radius of 20 plus the padding of 4 gives the capsule's 24, so the two curves run
 * parallel. `flex: 1` with `minWidth: 0` gives each tab the same share, and a long label is cut
 * instead of widening its tab.
 */
const styles = StyleSheet.create({
  capsule: { flexDirection: 'row', gap: 2, padding: 4, borderRadius: 24 },
  tab: {
    flex: 1,
    minWidth: 0,
    minHeight: 40,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 10,
    borderRadius: 20,
  },
});
