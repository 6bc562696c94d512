import { useAuth } from '@/core/session/useAuth';
import { takeGoogleReturn } from '@/device/googleSignIn';

import { routeOf, signInDestination } from '../landing/signInDestination';
import { useStartIntent } from '../landing/useStartIntent';
import { comeBackTo, entryRoute } from '../links/entryRoute';

interface Intent {
  invite: string | null;
  creator: boolean;
  /** The community whose "Join" they pressed. */
  joins: string | null;
  /** The page that the person was on the way to. */
  route: string | null;
}

/** A browser leaves the app for Google's page, and what the app knew only in memory with it. */
export const carriedIntent = () =>
  JSON.stringify({
    invite: useAuth.getState().pendingJoinCode,
    creator: useStartIntent.getState().creator,
    joins: useStartIntent.getState().joins,
    route: entryRoute(),
  } satisfies Intent);

/** The page to which this person comes back after signing in. */
export function cameFor() {
  const route = entryRoute();
  const { pendingJoinCode } = useAuth.getState();
  const next = signInDestination({ pendingJoinCode, entryRoute: route, isNewAccount: false });
  return next.kind === 'home' ? null : routeOf(next, route);
}

function restoreIntent(carried: string) {
  const { invite, creator, joins, route } = JSON.parse(carried) as Intent;
  useAuth.getState().setPendingJoinCode(invite);
  useStartIntent.setState({ creator, joins });
  if (route) comeBackTo(route);
}

let back = takeGoogleReturn();
// Before the page is drawn, which says what the person came for. That holds also after "Cancel".
if (back?.carried) restoreIntent(back.carried);

/** How the person came back from Google's page; once. */
export function googleReturn() {
  const was = back;
  back = null;
  return was;
}
