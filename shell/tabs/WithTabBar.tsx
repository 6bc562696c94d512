import type { ReactNode } from 'react';
import { View } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';

import { useLayout } from '../frame/useLayout';
import { PlacesBar } from './PlacesBar';
import { usePlacesBarSpace } from './placesBarSpace';
import type { TabRoute } from './tabRoutes';

interface WithTabBarProps {
  /** The tab whose place lights. */
  active?: TabRoute;
  children?: ReactNode;
}

/** A page outside the tabs that keeps the places in reach on a phone. */
export function WithTabBar({ active = 'index', children }: WithTabBarProps) {
  const insets = useSafeAreaInsets();
  const bottom = usePlacesBarSpace();
  if (!useLayout().isCompact) return children;
  return (
    <View style={{ flex: 1 }}>
      <SafeAreaInsetsContext value={{ ...insets, bottom }}>{children}</SafeAreaInsetsContext>
      <PlacesBar active={active} />
    </View>
  );
}
