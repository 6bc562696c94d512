import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useLoadedPart } from '@/core/boot/useLoadedPart';
import { useLaunchOver } from '@/core/launch/useLaunchOver';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { TopButton } from '@/kit/buttons/TopButton';
import { ONE_COLUMN_MAX } from '@/kit/layout/windowKind';
import { pageX } from '@/kit/theme/sizes';
import { TabScroll } from '@/shell/tabPage/TabScroll';

import { useIsSplit } from '../top/WideSplit';
import { HomeDockProvider } from './HomeDockRow';
import { useHomeDock } from './useHomeDock';

const SPLIT_MAX = 1180;

const loadBar = () => import('./HomeDockBar');

function DockSearch() {
  const { home } = useStrings().shell;
  const router = useWarmRouter();
  return (
    <TopButton kitIcon="search" label={home.search} onPress={() => router.push('/(app)/discover?search=1')} />
  );
}

/** What the homes show in the dock. */
export const DOCK_TOP = <DockSearch />;

/** The scrolling page of every home, under the dock. */
export function HomeScroll({
  narrow,
  onRefresh,
  children,
}: {
  narrow: boolean;
  onRefresh: () => void;
  children: ReactNode;
}) {
  const { api, cfg, contentRef, scrollProps, y, rowY } = useHomeDock();
  const maxWidth = useIsSplit() && !narrow ? SPLIT_MAX : ONE_COLUMN_MAX;
  const bar = useLoadedPart(useLaunchOver() && cfg !== null, loadBar);
  return (
    <View style={styles.page}>
      <TabScroll maxWidth={maxWidth} onRefresh={onRefresh} contentRef={contentRef} {...scrollProps}>
        <HomeDockProvider value={api}>{children}</HomeDockProvider>
      </TabScroll>
      {bar ? <bar.HomeDockBar cfg={cfg} y={y} rowY={rowY} inner={[styles.inner, { maxWidth }]} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  inner: { width: '100%', alignSelf: 'center', paddingHorizontal: pageX },
});
