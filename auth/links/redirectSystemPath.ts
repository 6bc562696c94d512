import { useAuth } from '@/core/session/useAuth';

import { isResumableRoute } from '../landing/signInDestination';
import { appPathFor } from './appPathFor';
import { chooseRoute, setPendingLink } from './entryRoute';
import { communityRoute } from './itemPath';
import { ownSchemeRoute, routeFromUrl } from './routeFromUrl';

/** Steps on the way, to which nobody comes back. */
const STEP = /^\/(paid|connected|set-password)(?=[/?]|$)/;

/** Invites remember themselves, and so do short names, once it is known whose they are. */
const isWish = (route: string | null): route is string =>
  isResumableRoute(route) && !STEP.test(route) && !communityRoute(route);

/**
 * Every link passes here before the router follows it. Links to items wait for a sign-in, and so does whatever is
 * tapped while the app is open and nobody is signed in.
 */
export function redirectSystemPath({ path, initial }: { path: string; initial?: boolean }): string | null {
  // The way back from the payment page: the page that waits for the payment stays where it is.
  if (initial === false && /^zelmora:\/\/\/?paid\b/.test(path)) return null;
  const mapped = appPathFor(path);
  const item = [mapped, ownSchemeRoute(path)].find((route) => route?.startsWith('/open/'));
  if (item) setPendingLink(item);
  const route = routeFromUrl(path);
  if (initial === false && useAuth.getState().status === 'signedOut' && isWish(route)) chooseRoute(route);
  return mapped ?? path;
}
