/*
 * Draws short texts as chips that wrap onto further rows, and nothing at all for an empty list. A
 * repeated text is shown once, which also keeps the keys unique.
 */
import { StyleSheet, View } from 'react-native';

import { ScaledText } from '@/kit/text/ScaledText';

import { useV8Ink } from '../useV8Ink';
import { V8 } from '../V8';

/**
 * On a banner the chips turn to translucent white with white words, instead of the theme's own
 * colours.
 */
export function HubChips({ items, onBanner = false }: { items: readonly string[]; onBanner?: boolean }) {
  const { pill, count } = useV8Ink();
  if (!items.length) return null;
  return (
    <View style={styles.row}>
      {[...new Set(items)].map((item) => (
        <View
          key={item}
          style={[styles.chip, { backgroundColor: onBanner ? 'rgba(255,255,255,0.22)' : pill }]}
        >
          <ScaledText numberOfLines={1} style={[V8.chip, { color: onBanner ? '#FFFFFF' : count }]}>
            {item}
          </ScaledText>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  chip: { maxWidth: '100%', paddingHorizontal: 9, paddingVertical: 4, borderRadius: 8 },
});
