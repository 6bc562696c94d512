import type { ReactNode } from 'react';
import { ScrollView, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useLowWindow } from '@/kit/layout/windowKind';

interface RailScrollProps {
  /** The room above and below, where neither the clock nor the phone's buttons stand. */
  top: number;
  bottom: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** What a rail holds: clear of the edges of the display, and in reach in a window that is too low for it. */
export function RailScroll({ top, bottom, style, children }: RailScrollProps) {
  const edges = useSafeAreaInsets();
  const low = useLowWindow();
  const room = {
    paddingTop: Math.max(low ? 8 : top, edges.top + 8),
    paddingBottom: Math.max(low ? 8 : bottom, edges.bottom + 8),
  };
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      style={styles.scroll}
      contentContainerStyle={[styles.grow, room, style]}
    >
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ scroll: { flex: 1 }, grow: { flexGrow: 1 } });
