/*
 * Draws a row of placeholder cards, three by default, each with a wide and a narrow line pulsing
 * together.
 */
import { StyleSheet, View } from 'react-native';

import { Pulse } from '../../../motion/Pulse';
import { Line, SkeletonCard, upTo } from '../../../states/Skeleton';

/** Figures that are being counted. */
export function SkeletonStats({ count = 3 }: { count?: number }) {
  return (
    <View style={styles.line}>
      {upTo(count).map((at) => (
        <SkeletonCard key={at} style={styles.tile}>
          <Pulse>
            <Line width="50%" height={18} />
            <Line width="80%" height={10} top={8} />
          </Pulse>
        </SkeletonCard>
      ))}
    </View>
  );
}

/**
 * `flex: 1` on the tiles splits the row evenly, whatever their number.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: 12 },
  tile: { flex: 1, padding: 16 },
});
