import type { ReactNode } from 'react';
import { RefreshControl, ScrollView, type ScrollViewInstance, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ONE_COLUMN_MAX } from '@/kit/layout/windowKind';
import { pageX } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';

import { useTabTop } from './useTabTop';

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
  onRefresh,
  refreshing = false,
  children,
}: TabScrollProps) {
  const { c } = useTheme();
  const { bottom } = useSafeAreaInsets();
  const ref = useTabTop<ScrollViewInstance>();
  return (
    <ScrollView
      ref={ref}
      style={{ flex: 1 }}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={{ paddingBottom: bottom + 12 }}
      refreshControl={
        onRefresh && <RefreshControl refreshing={refreshing} onRefresh={onRefresh} tintColor={c.primary} />
      }
    >
      <View style={{ width: '100%', maxWidth, alignSelf: 'center', paddingHorizontal: pageX }}>
        {children}
      </View>
    </ScrollView>
  );
}
