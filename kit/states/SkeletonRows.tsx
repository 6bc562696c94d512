import { StyleSheet, View, type DimensionValue } from 'react-native';

import { Pulse } from '../motion/Pulse';
import { Line, pairWidths, Skeleton, upTo } from './Skeleton';

interface RowShape {
  title: DimensionValue;
  sub: DimensionValue;
  /** A round photo instead of a logo. */
  circle?: boolean;
  lead?: number;
  /** How wide the end of the row is; 0 for none. */
  end?: number;
  count?: boolean;
}

/** The shape of one list row. */
export function RowShape({ title, sub, circle, lead = 46, end = 40, count }: RowShape) {
  const size = { width: lead, height: lead, borderRadius: circle ? lead / 2 : Math.round((lead * 14) / 46) };
  return (
    <View style={styles.row}>
      <Skeleton style={size} />
      <View style={styles.body}>
        <Line width={title} height={13} />
        <Line width={sub} height={11} />
      </View>
      {end ? (
        <View style={styles.ends}>
          <Line width={end} height={11} />
          {count ? <Skeleton style={styles.count} /> : null}
        </View>
      ) : null}
    </View>
  );
}

/** Loading rows without a card around them. */
export function SkeletonRows({ count = 4, circle = false }: { count?: number; circle?: boolean }) {
  return (
    <Pulse>
      {upTo(count).map((at) => {
        const [title, sub] = pairWidths(at);
        return <RowShape key={at} title={title} sub={sub} circle={circle} />;
      })}
    </Pulse>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12, paddingHorizontal: 14 },
  body: { flex: 1, gap: 9 },
  ends: { alignItems: 'flex-end', gap: 8 },
  count: { width: 22, height: 20, borderRadius: 10 },
});
