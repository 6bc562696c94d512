import { usePathname } from 'expo-router';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { ActionBar } from '@/kit/buttons/ActionBar';
import { useActionBarRoom } from '@/kit/buttons/useActionBarRoom';
import { useSafeBottom } from '@/kit/layout/safeBottom';
import { Screen } from '@/kit/page/Screen';
import { Stack } from '@/kit/page/Stack';
import { browsePlace } from '@/shell/tabs/browsePlace';
import type { TabRoute } from '@/shell/tabs/tabRoutes';
import { WithTabBar } from '@/shell/tabs/WithTabBar';

/** The widest that a page of two columns gets. */
export const TWO_COLUMNS_MAX = 1080;

interface CoursePageFrameProps {
  header: ReactNode;
  children?: ReactNode;
  /** The buttons at the foot. */
  bar?: ReactNode;
  /** A price beside them; `sum` is then its second line. */
  amount?: string;
  sum?: string;
  overlay?: ReactNode;
  /** The place that lights on a phone. */
  tabBar?: TabRoute;
  /** Has room for two columns. */
  wide?: boolean;
}

/** The frame of a course's pages, and of pages like them. */
export function CoursePageFrame({ tabBar, overlay, ...page }: CoursePageFrameProps) {
  const shellHasBar = !!browsePlace(usePathname());
  const body = <Page {...page} />;
  return (
    <View style={styles.fill}>
      {tabBar && !shellHasBar ? <WithTabBar active={tabBar}>{body}</WithTabBar> : body}
      {overlay}
    </View>
  );
}

function Page({ header, children, bar, amount, sum, wide }: CoursePageFrameProps) {
  const room = useActionBarRoom();
  const bottomInset = useSafeBottom();
  const words = amount ? { price: { amount, line: sum } } : { sum };
  return (
    <View style={styles.fill}>
      <Screen bar={header} lowBloom={!bar} wide={wide} style={wide && styles.wide}>
        <Stack style={styles.body}>{children}</Stack>
        {bar ? room.spacer : null}
      </Screen>
      {bar ? (
        <ActionBar {...words} bottomInset={bottomInset} onLayout={room.onLayout}>
          {bar}
        </ActionBar>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  body: { paddingTop: 12 },
  wide: { width: '100%', maxWidth: TWO_COLUMNS_MAX, alignSelf: 'center' },
});
