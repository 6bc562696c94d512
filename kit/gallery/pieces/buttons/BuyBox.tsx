/*
 * Lays out the column that stands beside a wide page: a stack of cards, a purchase card and the
 * price line that can go into it. The pieces don't call one another; a caller nests them, and each
 * wrapper only arranges the children it is given.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Card } from '../../../cards/Card';
import { Text } from '../../../text/Text';
import { font } from '../../../theme/font';
import { fs, lh } from '../../../theme/typeSizes';
import { useTheme } from '../../../theme/useTheme';

/** What one buys, beside a wide page about it. */
export const BuyBox = ({ children, style }: { children?: ReactNode; style?: StyleProp<ViewStyle> }) => (
  <Card style={[{ gap: 0 }, style]}>{children}</Card>
);

/**
 * Both texts arrive finished, so the caller formats the money. The label takes the free width,
 * which pushes the amount to the end of the line.
 */
export function BuySum({ label, amount }: { label: string; amount: string }) {
  const { c } = useTheme();
  return (
    <View style={styles.line}>
      <Text style={[styles.label, { color: c.meta }]}>{label}</Text>
      <Text style={[styles.amount, { color: c.ink }]}>{amount}</Text>
    </View>
  );
}

/** The cards beside a wide page. */
export const AsideStack = ({ children }: { children?: ReactNode }) => (
  <View style={styles.aside}>{children}</View>
);

/**
 * The card sets its own gap to 0, so each line brings the 12 below it. Baseline alignment keeps
 * label and amount level although their type sizes differ.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'baseline', marginBottom: 12 },
  label: { flex: 1, fontFamily: font.rn.semibold, fontSize: fs.meta, lineHeight: 22, letterSpacing: 0 },
  amount: { fontFamily: font.rn.extrabold, fontSize: fs.title, lineHeight: lh.title, letterSpacing: 0 },
  aside: { gap: 12 },
});
