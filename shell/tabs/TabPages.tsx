import { Tabs } from 'expo-router/js-tabs';
import type { ComponentProps } from 'react';
import { Easing } from 'react-native';

import { motion } from '@/kit/motion/motion';
import { useReducedMotion } from '@/kit/motion/reducedMotion';

import { ShellTabBar } from './ShellTabBar';
import { TAB_ROUTES } from './tabRoutes';
import { TabScene } from './TabScene';

type TabsProps = ComponentProps<typeof Tabs>;

const STILL = { headerShown: false, animation: 'none' } as const;
const FADING = {
  headerShown: false,
  animation: 'fade',
  transitionSpec: { animation: 'timing', config: { duration: motion.fade, easing: Easing.out(Easing.quad) } },
} as const;

const layout: TabsProps['screenLayout'] = ({ route, children }) => (
  <TabScene name={route.name}>{children}</TabScene>
);

const bar: TabsProps['tabBar'] = ({ state, emitter, navigateToTab }) => (
  <ShellTabBar
    state={state}
    onAgain={(target) => emitter.emit({ type: 'tabPress', target, canPreventDefault: true })}
    onShow={(name) =>
      state.routes.filter((route) => route.name === name).forEach(({ key }) => navigateToTab(key))
    }
  />
);

/** The tabs and their bar. One that is not shown rests, and keeps its state. */
export const TabPages = () => (
  <Tabs
    backBehavior="history"
    activityEnabled
    screenOptions={useReducedMotion() ? STILL : FADING}
    screenLayout={layout}
    tabBar={bar}
  >
    {TAB_ROUTES.map((name) => (
      <Tabs.Screen key={name} name={name} />
    ))}
  </Tabs>
);
