/*
 * Shows progress as a row of dots, one for each unit, and tells screen readers the same count as a
 * progress bar.
 */
import { StyleSheet, View } from 'react-native';

import { useChatColours } from '@/kit/chat/useChatColours';
import { useTheme } from '@/kit/theme/useTheme';

/**
 * Caps the number of views drawn, whatever the total.
 */
const MOST = 60;

interface HubDotsProps {
  total: number;
  done: number;
  label: string;
  /**
   * Switches to white dots of a fixed small size, and wins over `round`.
   */
  onBanner?: boolean;
  round?: boolean;
}

export function HubDots({ total, done, label, onBanner = false, round = false }: HubDotsProps) {
  const { c, isDark } = useTheme();
  const { solid } = useChatColours();
  // Keeps the count between 1 and 60: a total of 0 still gives one dot, and 90 gives 60. The dots
  // are not scaled, so each still stands for one unit.
  const count = Math.min(MOST, Math.max(1, total));
  const [filled, open] = onBanner
    ? ['#FFFFFF', 'rgba(255,255,255,0.4)']
    : [solid, isDark ? c.track : '#E4E7EF'];
  const look = onBanner ? styles.small : round ? styles.round : styles.plain;
  return (
    <View
      accessible
      role="progressbar"
      aria-label={label}
      aria-valuemin={0}
      aria-valuemax={count}
      aria-valuenow={Math.min(done, count)}
      style={[styles.row, onBanner && styles.inBanner, { gap: count > 21 ? 2 : 4 }]}
    >
      {Array.from({ length: count }, (_, at) => (
        <View key={at} style={[look, { backgroundColor: at < done ? filled : open }]} />
      ))}
    </View>
  );
}

/**
 * Plain and round dots share the row's width through `flex: 1`; round ones stop growing at 14.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  inBanner: { flexShrink: 1 },
  small: { width: 6, height: 6, flexShrink: 1, borderRadius: 3 },
  round: { flex: 1, maxWidth: 14, aspectRatio: 1, borderRadius: 7 },
  plain: { flex: 1, height: 6, borderRadius: 3 },
});
