import { NavigationContext, NavigationRouteContext } from 'expo-router/react-navigation';
import { use } from 'react';

import { routeAccentPath } from './titleAccent';

/** A route that only the stack of a community has. */
const COMMUNITY_ROUTE = 'join-requests';

/** The path by which the accent word of this screen's title is looked up; empty outside a screen. */
export function useScreenAccentPath() {
  const route = use(NavigationRouteContext);
  const routeNames = use(NavigationContext)?.getState().routeNames ?? [];
  return route
    ? routeAccentPath(
        route.name,
        routeNames.some((name) => name.startsWith(COMMUNITY_ROUTE)),
      )
    : '';
}
