/*
 * Stacks a quiet label over its value, with a hairline above the pair. Since the line belongs to
 * the top of every fact, the first one is also parted from the card's title.
 */
import { StyleSheet, View } from 'react-native';

import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

interface FactProps {
  label: string;
  value: string;
  /** The value takes several lines. */
  long?: boolean;
}

/**
 * A long value, such as the rules in AboutFacts, takes the 'body' type style in place of 'row'.
 */
export function Fact({ label, value, long = false }: FactProps) {
  const { c } = useTheme();
  return (
    <View style={[styles.fact, { borderTopColor: c.hairline }]}>
      <Text style={[typeStyle('rowSub'), { color: c.meta }]}>{label}</Text>
      <Text style={[typeStyle(long ? 'body' : 'row'), { color: c.ink }]}>{value}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  fact: { gap: 2, paddingVertical: 12, borderTopWidth: StyleSheet.hairlineWidth },
});
