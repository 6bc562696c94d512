/*
 * Draws a conversation's outline: the top bar, four bubbles with round photos, and an empty bar in
 * the composer's place. The bubbles stand at the lower end, next to the composer, as the newest
 * messages would.
 */
import { type DimensionValue, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Card } from '@/kit/cards/Card';
import { Pulse } from '@/kit/motion/Pulse';
import { Line } from '@/kit/states/Skeleton';
import { useTheme } from '@/kit/theme/useTheme';

import { PageTop, Round, SkeletonPage } from './PageTop';

/**
 * Each width is also the React key of its bubble, so the four must differ: a second '70%' would
 * clash with the first.
 */
const bubbles: readonly DimensionValue[] = ['70%', '50%', '82%', '60%'];

/** A conversation while it loads. */
export function ThreadSkeleton() {
  const { c } = useTheme();
  const { bottom } = useSafeAreaInsets();
  // The composer's place is lifted by the bottom inset, and the thread, with flex: 1, takes the
  // height that is left.
  return (
    <SkeletonPage>
      <PageTop title="44%" sub="28%" />
      <View style={styles.thread}>
        {bubbles.map((width) => (
          <Pulse key={String(width)} style={styles.row}>
            <Round size={32} />
            <Card kind="bare" style={[styles.bubble, { width }]}>
              <Line width="40%" height={11} />
              <Line width="90%" height={12} top={8} />
              <Line width="70%" height={12} top={6} />
            </Card>
          </Pulse>
        ))}
      </View>
      <View style={[styles.composer, { marginBottom: bottom, backgroundColor: c.sheet }]} />
    </SkeletonPage>
  );
}

/**
 * The thread is filled from its end, so in a low window the bubbles run over at the top; overflow:
 * 'hidden' cuts them there and keeps them off the top bar.
 */
const styles = StyleSheet.create({
  thread: {
    flex: 1,
    justifyContent: 'flex-end',
    paddingHorizontal: 12,
    paddingBottom: 8,
    overflow: 'hidden',
  },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 8, marginTop: 10 },
  bubble: { padding: 12 },
  composer: { height: 52, marginHorizontal: 12, borderRadius: 26 },
});
