import { StyleSheet, View } from 'react-native';

import { useChatColours } from '@/kit/chat/useChatColours';
import { useTheme } from '@/kit/theme/useTheme';

interface SoundBarsProps {
  heights: readonly number[];
  height: number;
  barWidth: number;
  gap: number;
  /** How many bars, from the left, take the community's colour. */
  lit?: number;
}

/** A drawn sound; it says nothing about the real one. */
export function SoundBars({ heights, height, barWidth, gap, lit = Infinity }: SoundBarsProps) {
  const { c } = useTheme();
  const { solid } = useChatColours();
  return (
    <View aria-hidden style={[styles.row, { height, gap }]}>
      {heights.map((tall, at) => (
        <View
          key={at}
          style={[styles.bar, { width: barWidth, height: tall, backgroundColor: at < lit ? solid : c.track }]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, overflow: 'hidden' },
  bar: { borderRadius: 2 },
});
