/*
 * Draws one row that works as a checkbox, with a title, an optional second line and a round mark
 * at the end. The row keeps no ticked state of its own: the parent passes it in and changes it in
 * answer to the press.
 */
import { StyleSheet, View } from 'react-native';

import { useInCard } from '@/kit/contexts';
import { tap } from '@/kit/feedback';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

interface MultiOptionProps {
  title: string;
  meta?: string | null;
  on: boolean;
  /**
   * Without a handler the row is disabled but still shows whether it is ticked.
   */
  onPress?: () => void;
}

/** One of several things that can be ticked together. */
export function MultiOption({ title, meta, on, onPress }: MultiOptionProps) {
  const { c, isDark } = useTheme();
  // Only an unticked row uses this colour: inset inside a card, sheet elsewhere. A ticked row is
  // filled with the primary colour in both places, which is why its words turn white.
  const ground = useInCard() ? c.inset : c.sheet;
  return (
    <Press
      role="checkbox"
      aria-checked={on}
      disabled={!onPress}
      onPress={() => {
        tap();
        onPress?.();
      }}
      style={[styles.row, { backgroundColor: on ? c.primarySolid : ground }]}
    >
      <View style={styles.words}>
        <Text numberOfLines={1} style={[typeStyle('row'), { color: on ? '#FFFFFF' : c.ink }]}>
          {title}
        </Text>
        {meta ? (
          <Text
            numberOfLines={2}
            style={[typeStyle('rowSub'), on ? styles.metaOn : undefined, { color: on ? '#FFFFFF' : c.meta }]}
          >
            {meta}
          </Text>
        ) : null}
      </View>
      {on ? (
        <View style={[styles.mark, styles.ticked]}>
          <KitIcon name="check" size={14} stroke={3} color={c.primarySolid} />
        </View>
      ) : (
        <View style={[styles.mark, { backgroundColor: isDark ? c.inset : c.track }]} />
      )}
    </Press>
  );
}

/**
 * The ticked and the empty mark share one 26 by 26 box, so ticking a row does not shift its words.
 * A radius of 13, half the side, makes it a circle.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 58,
    paddingVertical: 10,
    paddingHorizontal: 16,
    borderRadius: 18,
    borderCurve: 'continuous',
  },
  words: { flex: 1, minWidth: 0, gap: 2 },
  metaOn: { opacity: 0.88 },
  mark: { width: 26, height: 26, borderRadius: 13, alignItems: 'center', justifyContent: 'center' },
  ticked: { backgroundColor: '#FFFFFF' },
});
