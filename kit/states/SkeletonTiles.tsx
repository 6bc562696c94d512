import { StyleSheet, View } from 'react-native';

import { Pulse } from '../motion/Pulse';
import { Line, Skeleton, SkeletonCard, upTo } from './Skeleton';

/** Two products side by side. */
export function SkeletonProducts() {
  return (
    <View style={styles.line}>
      {upTo(2).map((at) => (
        <SkeletonCard key={at} style={styles.tile}>
          <Pulse>
            <Skeleton style={styles.photo} />
            <View style={styles.words}>
              <Line width="90%" height={12} />
              <Line width="60%" height={12} top={6} />
              <Line width="40%" height={13} top={10} />
            </View>
          </Pulse>
        </SkeletonCard>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: 12 },
  tile: { flex: 1 },
  photo: { width: '100%', aspectRatio: 1, borderRadius: 0 },
  words: { padding: 12 },
});
