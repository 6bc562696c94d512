import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';

import { useWideShell } from '@/kit/layout/windowKind';

import { WideFrame } from '../frame/WideFrame';
import { HoldHueWhileCovered } from './HoldHueWhileCovered';
import { TAB_DOCK_HEIGHT } from './tabBarHeight';
import { TabPages } from './TabPages';
import { WindowInsets } from './windowInsets';

/**
 * The tabs, with the room that the status bar and their own bar leave them. What stands `over` their foot, this high,
 * covers nothing for good: the page scrolls out from under it.
 */
export function TabsFrame({ over }: { over: number }) {
  const insets = useSafeAreaInsets();
  const wide = useWideShell();
  const foot = wide ? insets.bottom : TAB_DOCK_HEIGHT + insets.bottom + 16;
  const inTab = { ...insets, top: 0, bottom: foot + over };
  return (
    <WideFrame>
      <WindowInsets.Provider value={insets}>
        <SafeAreaInsetsContext.Provider value={inTab}>
          <HoldHueWhileCovered>
            <TabPages />
          </HoldHueWhileCovered>
        </SafeAreaInsetsContext.Provider>
      </WindowInsets.Provider>
    </WideFrame>
  );
}
