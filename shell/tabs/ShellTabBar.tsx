import type { BottomTabBarProps } from 'expo-router/js-tabs';
import { useEffect } from 'react';

import { useUnreadChats } from '@/core/communities/useUnreadChats';
import { tap } from '@/kit/feedback';
import { useLastPlace } from '@/kit/layout/lastPlace';

import { PlacesBar } from './PlacesBar';
import type { TabRoute } from './tabRoutes';

interface ShellTabBarProps extends BottomTabBarProps {
  /** The window is wide: the places stand in the shell's rail, beside every page. */
  rail: boolean;
}

/** The bar of the tabs. */
export function ShellTabBar({ state, emitter, navigateToTab, rail }: ShellTabBarProps) {
  const active = state.routes[state.index]?.name as TabRoute;
  const messages = useUnreadChats();
  useEffect(() => useLastPlace.getState().set(active), [active]);
  if (rail) return null;

  const pick = (name: TabRoute) => {
    const route = state.routes.find((one) => one.name === name);
    if (!route) return;
    const { defaultPrevented } = emitter.emit({
      type: 'tabPress',
      target: route.key,
      canPreventDefault: true,
    });
    if (name === active || defaultPrevented) return;
    tap();
    navigateToTab(route.key);
  };
  return <PlacesBar active={active} messages={messages} onPick={pick} />;
}
