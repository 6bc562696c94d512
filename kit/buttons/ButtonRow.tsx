/*
 * Lays buttons out in equal or weighted columns and changes to a single column when a label
 * reports that it does not fit. Both signals come up from the buttons through contexts: a hint to
 * print above the row, and the call to stack. Once stacked, the overflow context hands down null,
 * so labels report no more.
 */
import { Children, isValidElement, type ReactNode, useContext, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { BarButtonContext, RowHintContext, RowOverflowContext } from '../contexts';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import { gap } from '../theme/sizes';
import { useTheme } from '../theme/useTheme';

/**
 * Shares count the children left after empty ones are dropped: with [2, 1] the first button gets
 * two thirds of the width beside the gap.
 */
interface ButtonRowProps {
  /** The buttons; empty ones are left out. */
  children?: ReactNode;
  /** How wide each is beside the others; all alike without it. */
  shares?: readonly number[];
  style?: StyleProp<ViewStyle>;
}

/** Buttons side by side. They stack for good as soon as one label does not fit. */
export function ButtonRow({ children, shares, style }: ButtonRowProps) {
  const { c } = useTheme();
  const inBar = useContext(BarButtonContext) !== false;
  const [hint, setHint] = useState<string | null>(null);
  const [stacked, setStacked] = useState(false);
  // The state holds the inner function, which keeps one identity for the row's life; the labels'
  // effects depend on it and would run again for a new one.
  const [stack] = useState(() => () => setStacked(true));
  return (
    <View style={inBar ? null : styles.room}>
      {hint ? (
        <Text numberOfLines={1} style={[typeStyle('meta'), styles.hint, { color: c.ink3 }]}>
          {hint}
        </Text>
      ) : null}
      <View style={[styles.row, style, stacked && styles.stacked]}>
        <RowHintContext.Provider value={setHint}>
          <RowOverflowContext.Provider value={stacked ? null : stack}>
            {Children.toArray(children).map((child, at) => (
              <View
                key={isValidElement(child) ? child.key : at}
                style={stacked ? null : { flex: shares?.[at] ?? 1, minWidth: 0 }}
              >
                {child}
              </View>
            ))}
          </RowOverflowContext.Provider>
        </RowHintContext.Provider>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  room: { alignSelf: 'stretch' },
  row: { flexDirection: 'row', alignItems: 'center', gap: gap.buttons },
  stacked: { flexDirection: 'column', alignItems: 'stretch' },
  hint: { textAlign: 'center', marginBottom: 6 },
});
