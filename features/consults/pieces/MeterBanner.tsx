/*
 * Draws a strip for a running chat: a timer icon, the time, a line of words with a progress bar
 * beneath, and room for one more element at the end. It keeps no clock of its own; time, words and
 * progress come ready from the caller, who must render it again to move them.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { ProgressBar } from '@/kit/figures/ProgressBar';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { fs } from '@/kit/theme/typeSizes';
import { useTheme } from '@/kit/theme/useTheme';

interface MeterBannerProps {
  time: string;
  /**
   * Also read out as the label of the progress bar, so it has to make sense without the time
   * beside it.
   */
  line: string;
  /** It runs out. */
  low?: boolean;
  /** From 0 to 1. */
  value: number;
  /**
   * Placed after the column, which takes up the remaining width; without it the column reaches the
   * end of the strip.
   */
  right?: ReactNode;
}

/** What a running chat has come to. */
export function MeterBanner({ time, line, low = false, value, right }: MeterBannerProps) {
  const { c } = useTheme();
  // A theme without a soft shadow says 'none', which is turned into no style at all.
  const boxShadow = c.shadow.soft === 'none' ? undefined : c.shadow.soft;
  return (
    <View style={[styles.banner, { backgroundColor: c.sheet, boxShadow }]}>
      <KitIcon name="timer" size={20} color={low ? c.ink : c.primary} />
      <View style={styles.column}>
        <View style={styles.line}>
          <Text style={[styles.time, { color: c.ink }]}>{time}</Text>
          <Text
            numberOfLines={1}
            style={[typeStyle('meta'), styles.rest, { color: low ? c.red.ink : c.meta }]}
          >
            {line}
          </Text>
        </View>
        <ProgressBar value={value} tone={low ? 'scarce' : 'accent'} height={4} accessibilityLabel={line} />
      </View>
      {right}
    </View>
  );
}

/**
 * Digits of equal width keep the time from shifting sideways as it changes. The words beside it
 * give way first, cut to one line.
 */
const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 10,
    paddingHorizontal: 14,
    borderRadius: 18,
    borderCurve: 'continuous',
  },
  column: { flex: 1, minWidth: 0, gap: 6 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  time: {
    fontFamily: font.rn.extrabold,
    fontSize: fs.chip,
    lineHeight: 20,
    letterSpacing: 0,
    fontVariant: ['tabular-nums'],
  },
  rest: { flexShrink: 1, textAlign: 'right' },
});
