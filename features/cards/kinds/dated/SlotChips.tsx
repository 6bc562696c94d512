/*
 * Shows times as a wrapping row of chips, with the first in the solid colour and the rest in the
 * inset one. The mark goes by position alone, so the caller must pass the soonest first. Position
 * is part of the key too, so two equal labels do not clash.
 */
import { StyleSheet, View } from 'react-native';

import { useChatColours } from '@/kit/chat/useChatColours';
import { ScaledText } from '@/kit/text/ScaledText';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

/** The next free times; the soonest is marked. */
export function SlotChips({ items, round = false }: { items: readonly string[]; round?: boolean }) {
  const { c } = useTheme();
  const { solid, onSolid } = useChatColours();
  return (
    <View style={styles.row}>
      {items.map((item, at) => (
        <View
          key={`${at} ${item}`}
          style={[styles.chip, round && styles.round, { backgroundColor: at ? c.inset : solid }]}
        >
          <ScaledText numberOfLines={1} style={[typeStyle('mini'), { color: at ? c.ink : onSolid }]}>
            {item}
          </ScaledText>
        </View>
      ))}
    </View>
  );
}

/**
 * The round style comes after chip in the array and so overrides it; its radius of 15 is half the
 * minimum height of 30, which gives full round ends.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: { minHeight: 30, paddingHorizontal: 10, justifyContent: 'center', borderRadius: 10 },
  round: { paddingHorizontal: 12, borderRadius: 15 },
});
