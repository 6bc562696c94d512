import { createContext, type ReactNode, type RefObject } from 'react';
import {
  Animated,
  RefreshControl,
  ScrollView,
  type ScrollViewInstance,
  type ScrollViewProps,
  View,
  type ViewInstance,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ONE_COLUMN_MAX, useWideShell } from '@/kit/layout/windowKind';
import { pageX } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';

import { useTabTop } from './useTabTop';

/** A wide window has no status bar to keep clear of, and room to breathe. */
export const WIDE_TOP = 16;

/** For a part of the page that leads to another one. */
export const TabScrollContext = createContext<RefObject<ScrollViewInstance | null> | null>(null);

interface TabScrollProps extends Pick<ScrollViewProps, 'onScroll' | 'scrollEventThrottle'> {
  /** For measuring where something stands on the page. */
  contentRef?: RefObject<ViewInstance | null>;
  /** The widest that the content gets. */
  maxWidth?: number;
  /** The content reaches the window's edges. */
  bleed?: boolean;
  /** Loads everything again when the page is pulled down. */
  onRefresh?: () => void;
  refreshing?: boolean;
  children?: ReactNode;
}

/** A tab that scrolls as one page, between the status bar and the tab bar. */
export function TabScroll({
  maxWidth = ONE_COLUMN_MAX,
  bleed = false,
  onRefresh,
  refreshing = false,
  children,
  contentRef,
  ...scrolling
}: TabScrollProps) {
  const { c } = useTheme();
  const { bottom } = useSafeAreaInsets();
  const ref = useTabTop<ScrollViewInstance>();
  const air = useWideShell() && !bleed ? WIDE_TOP : 0;
  // An event that is driven natively needs the animated form.
  const Scroller = scrolling.onScroll ? Animated.ScrollView : ScrollView;
  return (
    <Scroller
      {...scrolling}
      ref={ref}
      style={{ flex: 1 }}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={{ paddingTop: air, paddingBottom: bottom + 12 }}
      refreshControl={
        onRefresh && <RefreshControl refreshing={refreshing} onRefresh={onRefresh} tintColor={c.primary} />
      }
    >
      <View
        ref={contentRef}
        collapsable={!contentRef}
        style={[{ width: '100%', maxWidth, alignSelf: 'center' }, !bleed && { paddingHorizontal: pageX }]}
      >
        <TabScrollContext value={ref}>{children}</TabScrollContext>
      </View>
    </Scroller>
  );
}
