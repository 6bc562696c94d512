/*
 * Draws placeholders for a row of tiles, either figures or two products. Both share `Tile`, which
 * gives the background, the shadow and an equal share of the width.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Pulse } from './Pulse';
import { Line, Skeleton, upTo } from './Skeleton';
import { radius } from './theme/sizes';
import { useTheme } from './theme/useTheme';

/**
 * `flush` drops the padding so that a photo reaches the tile's edges; its style comes after `tile`
 * in the list and so wins.
 */
function Tile({ children, flush = false }: { children: ReactNode; flush?: boolean }) {
  const { c } = useTheme();
  // A theme without a soft shadow says 'none', which is turned into no shadow style at all.
  const face = { backgroundColor: c.sheet, boxShadow: c.shadow.soft === 'none' ? undefined : c.shadow.soft };
  return <View style={[styles.tile, flush && styles.flush, face]}>{children}</View>;
}

/** Figures that are being counted. */
export function SkeletonStats({ count = 3 }: { count?: number }) {
  return (
    <View style={styles.line}>
      {upTo(count).map((at) => (
        <Tile key={at}>
          <Pulse>
            <Line width="50%" height={18} />
            <Line width="80%" height={10} top={8} />
          </Pulse>
        </Tile>
      ))}
    </View>
  );
}

/** Two products side by side. */
export function SkeletonProducts() {
  return (
    <View style={styles.line}>
      {upTo(2).map((at) => (
        <Tile key={at} flush>
          <Pulse>
            <Skeleton style={styles.photo} />
            <View style={styles.words}>
              <Line width="90%" height={12} />
              <Line width="60%" height={12} top={6} />
              <Line width="40%" height={13} top={10} />
            </View>
          </Pulse>
        </Tile>
      ))}
    </View>
  );
}

/**
 * With `flex: 1` the tiles share the row equally; the photo's aspect ratio of 1 makes it as high
 * as it is wide.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: 12 },
  tile: { flex: 1, borderRadius: radius.lg, padding: 16, overflow: 'hidden' },
  flush: { padding: 0 },
  photo: { width: '100%', aspectRatio: 1, borderRadius: 0 },
  words: { padding: 12 },
});
