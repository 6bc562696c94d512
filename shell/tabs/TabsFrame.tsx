import { Tabs } from 'expo-router/js-tabs';
import { type ComponentProps, type ReactElement } from 'react';
import { Easing } from 'react-native';
import { type EdgeInsets, SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';

import { InTabsContext } from '@/kit/layout/safeBottom';
import { useWideShell } from '@/kit/layout/windowKind';
import { motion } from '@/kit/motion/motion';
import { useReducedMotion } from '@/kit/motion/reducedMotion';

import { WideFrame } from '../frame/WideFrame';
import { HoldHueWhileCovered } from './HoldHueWhileCovered';
import { SceneCanvas } from './SceneCanvas';
import { ShownScene } from './ShownScene';
import { ShellTabBar } from './ShellTabBar';
import { TAB_DOCK_HEIGHT } from './tabBarHeight';
import { TAB_ROUTES } from './tabRoutes';
import { WindowInsets } from './windowInsets';

type TabsProps = ComponentProps<typeof Tabs>;

const fade = {
  animation: 'timing',
  config: { duration: motion.fade, easing: Easing.out(Easing.quad) },
} as const;

/** Reels have no ground, and the community's cover begins under the status bar. */
const sceneOf = (name: string, { top }: EdgeInsets, children: ReactElement) =>
  name === 'reels' ? children : <SceneCanvas top={name === 'community' ? 0 : top}>{children}</SceneCanvas>;

/** The tabs with their bar, and what every tab stands on. */
export function TabsFrame() {
  const insets = useSafeAreaInsets();
  const wide = useWideShell();
  const still = useReducedMotion();
  const options: TabsProps['screenOptions'] = {
    headerShown: false,
    animation: still ? 'none' : 'fade',
    ...(!still && { transitionSpec: fade }),
    tabBarPosition: wide ? 'left' : 'bottom',
  };
  const inTab = { ...insets, top: 0, ...(!wide && { bottom: TAB_DOCK_HEIGHT + insets.bottom + 16 }) };
  return (
    <WideFrame>
      <WindowInsets.Provider value={insets}>
        <SafeAreaInsetsContext.Provider value={inTab}>
          <HoldHueWhileCovered>
            <Tabs
              backBehavior="history"
              // A tab that is not shown rests, and keeps its state.
              activityEnabled
              screenOptions={options}
              screenLayout={({ route, children }) => (
                <InTabsContext.Provider value>
                  <ShownScene>{sceneOf(route.name, insets, children)}</ShownScene>
                </InTabsContext.Provider>
              )}
              tabBar={(bar) => (
                <SafeAreaInsetsContext.Provider value={insets}>
                  <ShellTabBar {...bar} rail={wide} />
                </SafeAreaInsetsContext.Provider>
              )}
            >
              {TAB_ROUTES.map((name) => (
                <Tabs.Screen
                  key={name}
                  name={name}
                  options={
                    name === 'reels'
                      ? { sceneStyle: { backgroundColor: '#000', paddingTop: wide ? insets.top : 0 } }
                      : undefined
                  }
                />
              ))}
            </Tabs>
          </HoldHueWhileCovered>
        </SafeAreaInsetsContext.Provider>
      </WindowInsets.Provider>
    </WideFrame>
  );
}
