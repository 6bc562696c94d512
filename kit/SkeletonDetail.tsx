/*
 * Draws placeholder shapes in two cards, a heading with an optional picture and a list of rows,
 * while the content loads. When `useOfflineCard` returns something, that is drawn instead of the
 * shapes.
 */
import { StyleSheet, View } from 'react-native';

import { Pulse } from './Pulse';
import { Line, lineWidth, Skeleton, upTo } from './Skeleton';
import { radius } from './theme/sizes';
import { useTheme } from './theme/useTheme';
import { useOfflineCard } from './useOfflineCard';

/** A page about one thing that still loads. */
export function SkeletonDetail({ cover = true, rows = 3 }: { cover?: boolean; rows?: number }) {
  const { c } = useTheme();
  // Called in every render, as hooks must be; null or undefined lets the shapes through at the
  // `??`.
  const offline = useOfflineCard();
  const face = { backgroundColor: c.sheet };
  return (
    offline ?? (
      <Pulse style={styles.page}>
        <View style={[styles.card, face]}>
          {cover ? <Skeleton style={styles.cover} /> : null}
          <View style={styles.words}>
            <Line width="64%" height={20} />
            <Line width="86%" height={13} />
            <Line width="52%" height={13} />
          </View>
        </View>
        <View style={[styles.card, face]}>
          {upTo(rows).map((at) => (
            <View key={at} style={styles.row}>
              <Skeleton style={styles.icon} />
              <Line width={lineWidth(at)} height={13} />
            </View>
          ))}
        </View>
      </Pulse>
    )
  );
}

/**
 * The cover has no radius of its own: the card's hidden overflow cuts it to the round corners.
 */
const styles = StyleSheet.create({
  page: { gap: 12 },
  card: { borderRadius: radius.lg, borderCurve: 'continuous', overflow: 'hidden' },
  cover: { height: 168, borderRadius: 0 },
  words: { padding: 16, gap: 11 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, height: 52 },
  icon: { width: 24, height: 24 },
});
