import { createContext, type ReactNode, type RefObject } from 'react';
import { RefreshControl, ScrollView, type ScrollViewInstance, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ONE_COLUMN_MAX, useWideShell } from '@/kit/layout/windowKind';
import { pageX } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';

import { useTabTop } from './useTabTop';

/** A wide window has no status bar to keep clear of, and room to breathe. */
export const WIDE_TOP = 16;

/** For a part of the page that leads to another one. */
export const TabScrollContext = createContext<RefObject<ScrollViewInstance | null> | null>(null);

interface TabScrollProps {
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
}: TabScrollProps) {
  const { c } = useTheme();
  const { bottom } = useSafeAreaInsets();
  const ref = useTabTop<ScrollViewInstance>();
  const air = useWideShell() && !bleed ? WIDE_TOP : 0;
  return (
    <ScrollView
      ref={ref}
      style={{ flex: 1 }}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={{ paddingTop: air, paddingBottom: bottom + 12 }}
      refreshControl={
        onRefresh && <RefreshControl refreshing={refreshing} onRefresh={onRefresh} tintColor={c.primary} />
      }
    >
      <View
        style={[{ width: '100%', maxWidth, alignSelf: 'center' }, !bleed && { paddingHorizontal: pageX }]}
      >
        <TabScrollContext value={ref}>{children}</TabScrollContext>
      </View>
    </ScrollView>
  );
}
