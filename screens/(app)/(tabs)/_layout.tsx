/*
 * Lays a column over the tabs, just above their bar, and measures it. The measured height goes two
 * ways: to `TabsFrame` as `over`, and, with the room below it added, to the toasts.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { IncomingOnTabs } from '@/features/consults/incoming/LateIncoming';
import { useToastsAbove } from '@/kit/dialogs/useToastsAt';
import { useWideShell } from '@/kit/layout/windowKind';
import { TAB_DOCK_HEIGHT } from '@/shell/tabs/tabBarHeight';
import { TabsFrame } from '@/shell/tabs/TabsFrame';

/** The tabs, and over their bar whoever waits for the creator. */
export default function TabsLayout() {
  const { bottom } = useSafeAreaInsets();
  // With a bottom inset of 34 this is 46 in the wide shell, and 46 plus the dock's height
  // otherwise.
  const room = (useWideShell() ? 0 : TAB_DOCK_HEIGHT) + bottom + 12;
  const [height, setHeight] = useState(0);
  const clearToasts = useToastsAbove();
  // An empty column measures 0 and takes up nothing, not even `room`: 0 stays 0, while a height of
  // 80 over a room of 100 gives 180.
  const taken = height && height + room;
  useEffect(() => clearToasts(taken), [clearToasts, taken]);
  return (
    <>
      <TabsFrame over={height} />
      <View style={[styles.over, { bottom: room }]}>
        <View style={styles.column} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
          <IncomingOnTabs />
        </View>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  over: { position: 'absolute', left: 12, right: 12, alignItems: 'center', pointerEvents: 'box-none' },
  column: { width: '100%', maxWidth: 560, pointerEvents: 'box-none' },
});
