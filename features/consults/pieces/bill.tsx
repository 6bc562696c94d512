/*
 * Supplies the parts of a bill inside a card: plain lines, a total in stronger type, and the rule
 * that sets parts off. Amounts arrive as finished text; nothing is added up here, so the caller
 * must see that the total matches its lines.
 */
import { StyleSheet, View } from 'react-native';

import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';

interface BillLineProps {
  label: string;
  value: string;
  /**
   * Changes only the colour of the value; the caller still writes the words that say it costs
   * nothing.
   */
  free?: boolean;
}

export function BillLine({ label, value, free = false }: BillLineProps) {
  const { c } = useTheme();
  return (
    <View style={styles.line}>
      <Text style={[typeStyle('meta'), styles.label, { color: c.meta }]}>{label}</Text>
      <Text style={[typeStyle('itemStrong'), { color: free ? c.mint.ink : c.ink }]}>{value}</Text>
    </View>
  );
}

/**
 * Brings its own rule, without margins, so the caller need not put one before it.
 */
export function BillTotal({ label, value }: Omit<BillLineProps, 'free'>) {
  const { c } = useTheme();
  return (
    <>
      <Hair gap={0} />
      <View style={styles.line}>
        <Text style={[typeStyle('body'), styles.label, styles.strong, { color: c.ink }]}>{label}</Text>
        <Text style={[typeStyle('heading'), { color: c.ink }]}>{value}</Text>
      </View>
    </>
  );
}

/** A line across a card, from edge to edge. */
export function Hair({ gap = 8 }: { gap?: number }) {
  const { c } = useTheme();
  return <View style={[styles.hair, { marginVertical: gap, backgroundColor: c.hairline }]} />;
}

/**
 * The label takes the spare width, which lines the values up at the far edge.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  label: { flex: 1, minWidth: 0 },
  strong: { fontFamily: font.rn.bold },
  // A card pads its content by 16.
  hair: { height: 1, marginHorizontal: -16 },
});
