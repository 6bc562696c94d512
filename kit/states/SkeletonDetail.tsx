import { StyleSheet, View } from 'react-native';

import { Pulse } from '../motion/Pulse';
import { Line, lineWidth, Skeleton, SkeletonCard, upTo } from './Skeleton';
import { useOfflineCard } from './useOfflineCard';

/** A page about one thing that still loads. */
export function SkeletonDetail({ cover = true, rows = 3 }: { cover?: boolean; rows?: number }) {
  const offline = useOfflineCard();
  return (
    offline ?? (
      <Pulse style={styles.page}>
        <SkeletonCard>
          {cover ? <Skeleton style={styles.cover} /> : null}
          <View style={styles.words}>
            <Line width="64%" height={20} />
            <Line width="86%" height={13} />
            <Line width="52%" height={13} />
          </View>
        </SkeletonCard>
        <SkeletonCard>
          {upTo(rows).map((at) => (
            <View key={at} style={styles.row}>
              <Skeleton style={styles.icon} />
              <Line width={lineWidth(at)} height={13} />
            </View>
          ))}
        </SkeletonCard>
      </Pulse>
    )
  );
}

const styles = StyleSheet.create({
  page: { gap: 12 },
  cover: { height: 168, borderRadius: 0 },
  words: { padding: 16, gap: 11 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, height: 52 },
  icon: { width: 24, height: 24 },
});
