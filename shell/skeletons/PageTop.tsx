import type { ReactNode } from 'react';
import { type DimensionValue, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Pulse } from '@/kit/motion/Pulse';
import { Line, Skeleton } from '@/kit/states/Skeleton';
import { pageX } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';

interface SkeletonPageProps {
  /** On the ground that is there already. */
  bare?: boolean;
  children?: ReactNode;
}

/** The ground of a page that still loads. */
export function SkeletonPage({ bare, children }: SkeletonPageProps) {
  const { c } = useTheme();
  const { top } = useSafeAreaInsets();
  return (
    <View style={{ flex: 1, paddingTop: top, backgroundColor: bare ? undefined : c.canvas }}>{children}</View>
  );
}

export const Round = ({ size }: { size: number }) => (
  <Skeleton style={{ width: size, height: size, borderRadius: size / 2 }} />
);

interface PageTopProps {
  /** Before the title; a photo when left out. */
  leading?: ReactNode;
  title: DimensionValue;
  sub: DimensionValue;
}

/** The top bar of a page whose title is not known yet. */
export const PageTop = ({ leading, title, sub }: PageTopProps) => (
  <View style={styles.top}>
    {leading}
    <Pulse style={styles.row}>
      {leading ? null : <Round size={36} />}
      <View style={styles.words}>
        <Line width={title} height={16} />
        <Line width={sub} height={11} top={6} />
      </View>
    </Pulse>
  </View>
);

const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 56, paddingHorizontal: pageX },
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, minWidth: 0 },
});
