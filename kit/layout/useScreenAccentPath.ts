import { useSegments } from 'expo-router';
import { NavigationRouteContext } from 'expo-router/react-navigation';
import { use } from 'react';

import { routeAccentPath } from './titleAccent';

/** The path by which the accent word of this screen's title is looked up; empty outside a screen. */
export function useScreenAccentPath() {
  const route = use(NavigationRouteContext);
  const inCommunity = (useSegments() as string[]).includes('community');
  return route ? routeAccentPath(route.name, inCommunity && !route.name.includes('community/')) : '';
}
