import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';

import { useWideShell } from '@/kit/layout/windowKind';

import { WideFrame } from '../frame/WideFrame';
import { HoldHueWhileCovered } from './HoldHueWhileCovered';
import { TAB_DOCK_HEIGHT } from './tabBarHeight';
import { TabPages } from './TabPages';
import { WindowInsets } from './windowInsets';

/** The tabs, with the room that the status bar and their own bar leave them. */
export function TabsFrame() {
  const insets = useSafeAreaInsets();
  const wide = useWideShell();
  const inTab = { ...insets, top: 0, ...(!wide && { bottom: TAB_DOCK_HEIGHT + insets.bottom + 16 }) };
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
