/*
 * Draws a list of short texts as rows, each with its own bullet beside up to two lines of text. An
 * empty list leaves an empty View.
 */
import { StyleSheet, View } from 'react-native';

import { useChatColours } from '@/kit/chat/useChatColours';
import { ScaledText } from '@/kit/text/ScaledText';
import { useTheme } from '@/kit/theme/useTheme';

import { V8 } from '../V8';

/**
 * The index is part of each key, so the same text may stand in the list twice. The bullet is
 * hidden from screen readers, which then read only the item.
 */
export function V7Bullets({ items }: { items: readonly string[] }) {
  const { c } = useTheme();
  const { tintInk } = useChatColours();
  return (
    <View style={styles.list}>
      {items.map((item, at) => (
        <View key={`${at} ${item}`} style={styles.row}>
          <ScaledText aria-hidden style={[V8.step, { color: tintInk }]}>
            •
          </ScaledText>
          <ScaledText numberOfLines={2} style={[V8.kvKey, styles.text, { color: c.ink }]}>
            {item}
          </ScaledText>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: 4 },
  row: { flexDirection: 'row', gap: 8 },
  text: { flex: 1 },
});
