import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Pulse } from '../motion/Pulse';
import { Line, lineWidth, Skeleton, SkeletonCard, upTo } from './Skeleton';
import { RowShape } from './SkeletonRows';
import { radius } from '../theme/sizes';
import { useOfflineCard } from './useOfflineCard';

export type SkeletonVariant = 'row' | 'card' | 'message' | 'chat' | 'money' | 'inbox';

const People = ({ count }: { count: number }) => (
  <SkeletonCard>
    {upTo(count).map((at) => (
      <RowShape key={at} circle lead={40} end={0} title={lineWidth(at)} sub={lineWidth(at + 3)} />
    ))}
  </SkeletonCard>
);

const shapes: Record<SkeletonVariant, (props: { count: number }) => ReactNode> = {
  row: People,
  card: ({ count }) => (
    <View style={styles.column}>
      {upTo(count).map((at) => (
        <SkeletonCard key={at}>
          <Skeleton style={styles.thumb} />
          <View style={styles.words}>
            <Line width={lineWidth(at)} height={14} />
            <Line width="38%" height={11} />
          </View>
        </SkeletonCard>
      ))}
    </View>
  ),
  message: ({ count }) => (
    <View style={styles.column}>
      {upTo(count).map((at) => (
        <SkeletonCard key={at} style={styles.padded}>
          <View style={styles.who}>
            <Skeleton style={styles.face} />
            <View style={styles.name}>
              <Line width="45%" height={13} />
              <Line width="25%" height={10} top={-1} />
            </View>
          </View>
          <Line width="95%" height={13} top={16} />
          <Line width="70%" height={13} top={8} />
          {at === 0 ? <Skeleton style={styles.photo} /> : null}
        </SkeletonCard>
      ))}
    </View>
  ),
  chat: ({ count }) => (
    <SkeletonCard>
      {upTo(count).map((at) => (
        <RowShape key={at} circle count={at < 2} title={lineWidth(at)} sub={lineWidth(at + 2)} />
      ))}
    </SkeletonCard>
  ),
  money: ({ count }) => (
    <SkeletonCard>
      {upTo(count).map((at) => (
        <RowShape key={at} circle lead={40} end={56} title={lineWidth(at + 1)} sub="36%" />
      ))}
    </SkeletonCard>
  ),
  inbox: ({ count }) => (
    <View style={styles.column}>
      <View style={styles.tiles}>
        {upTo(6).map((at) => (
          <View key={at} style={styles.tile}>
            <SkeletonCard style={{ gap: 9, padding: 14 }}>
              <Skeleton style={styles.tileIcon} />
              <Line width="70%" height={13} />
              <Line width="45%" height={11} />
            </SkeletonCard>
          </View>
        ))}
      </View>
      <People count={count} />
    </View>
  ),
};

/** A whole list that still loads, in the shape of its rows. */
export function SkeletonList({ variant = 'row', count = 5 }: { variant?: SkeletonVariant; count?: number }) {
  const offline = useOfflineCard();
  const Shape = Object.hasOwn(shapes, variant) ? shapes[variant] : shapes.row;
  return (
    offline ?? (
      <Pulse>
        <Shape count={count} />
      </Pulse>
    )
  );
}

const styles = StyleSheet.create({
  padded: { padding: 16 },
  column: { gap: 12 },
  words: { padding: 16, gap: 9 },
  thumb: { height: 132, borderRadius: 0 },
  who: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  name: { flex: 1, gap: 8 },
  face: { width: 36, height: 36, borderRadius: 18 },
  photo: { height: 180, marginTop: 14, borderRadius: radius.md },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -5, rowGap: 10 },
  tile: { width: '50%', paddingHorizontal: 5 },
  tileIcon: { width: 32, height: 32, borderRadius: 10 },
});
