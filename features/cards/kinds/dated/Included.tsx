/*
 * Shows a list of texts as wrapping chips in the theme's inset colour. Repeats are removed through
 * a Set, which keeps the first of each in order; the text is also the React key, so a repeat would
 * give two chips the same key.
 */
import { StyleSheet, View } from 'react-native';

import { ScaledText } from '@/kit/text/ScaledText';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

/** What a retreat includes. */
export function Included({ items }: { items: readonly string[] }) {
  const { c } = useTheme();
  return (
    <View style={styles.row}>
      {[...new Set(items)].map((item) => (
        <View key={item} style={[styles.chip, { backgroundColor: c.inset }]}>
          <ScaledText style={[typeStyle('meta'), { color: c.ink }]}>{item}</ScaledText>
        </View>
      ))}
    </View>
  );
}

/**
 * A minimum height lets a long text wrap and its chip grow.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  chip: {
    maxWidth: '100%',
    minHeight: 26,
    paddingHorizontal: 10,
    paddingVertical: 4,
    justifyContent: 'center',
    borderRadius: 13,
  },
});
