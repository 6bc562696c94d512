/*
 * Draws a progress bar with optional words above and below. One percentage, worked out once, sets
 * both the width of the fill and the value told to screen readers, so the two agree to within
 * rounding.
 */
import { StyleSheet, View } from 'react-native';

import { useChatColours } from '@/kit/chat/useChatColours';
import { useChatLook } from '@/kit/chat/useChatLook';
import { shareOf } from '@/kit/figures/shareOf';
import { Grad } from '@/kit/pictures/Grad';
import { ScaledText } from '@/kit/text/ScaledText';
import { useTheme } from '@/kit/theme/useTheme';

import { useV8Ink } from '../useV8Ink';
import { V8 } from '../V8';

interface HubBarProps {
  /** From 0 to 1. */
  value: number;
  /**
   * Also names the bar for screen readers when there is no `label`.
   */
  under?: string | null;
  /**
   * Takes the free width of its row. Its place is kept even when it is missing, which holds
   * `overRight` at the right edge.
   */
  over?: string | null;
  /** In the urgent colour. */
  overRight?: string | null;
  /**
   * Heard, not seen. The name falls back to `under`, then `over`, but only past null or undefined:
   * an empty string here would stop the search.
   */
  label?: string | null;
}

export function HubBar({ value, under, over, overRight, label }: HubBarProps) {
  const { c } = useTheme();
  const { accent, solid } = useChatColours();
  const { urgent } = useChatLook();
  const { track, meta } = useV8Ink();
  // A share of 0.426 makes the fill 42.6% wide and is read out as 43.
  const percent = shareOf(value) * 100;
  return (
    <View style={styles.bar}>
      {over || overRight ? (
        <View style={styles.over}>
          <ScaledText numberOfLines={1} style={[V8.step, styles.left, { color: c.ink }]}>
            {over}
          </ScaledText>
          {overRight ? (
            <ScaledText numberOfLines={1} style={[V8.step, { color: urgent }]}>
              {overRight}
            </ScaledText>
          ) : null}
        </View>
      ) : null}
      <View
        accessible
        role="progressbar"
        aria-label={label ?? under ?? over ?? undefined}
        aria-valuemin={0}
        aria-valuemax={100}
        aria-valuenow={Math.round(percent)}
        style={[styles.track, { backgroundColor: track }]}
      >
        <View style={[styles.track, { width: `${percent}%` }]}>
          <Grad colors={[accent, solid]} angle={90} />
        </View>
      </View>
      {under ? (
        <ScaledText numberOfLines={1} style={[V8.barLabel, { color: meta }]}>
          {under}
        </ScaledText>
      ) : null}
    </View>
  );
}

/**
 * `track` styles both the groove and the fill inside it, so they keep one height, and the clipping
 * rounds the gradient's ends too.
 */
const styles = StyleSheet.create({
  bar: { gap: 6 },
  over: { flexDirection: 'row', gap: 8 },
  left: { flex: 1 },
  track: { height: 6, borderRadius: 3, overflow: 'hidden' },
});
