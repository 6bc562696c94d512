import type { Account } from '@/contract/account';
import type { AuthStatus } from '@/core/session/session';

/** Where a fresh sign-in goes. */
export type SignInDestination =
  | { kind: 'join'; code: string }
  | { kind: 'resume'; route: string }
  | { kind: 'welcome' }
  | { kind: 'home' };

export const TABS = '/(app)/(tabs)';
export const WELCOME = '/(app)/welcome';

/** Pages on the way in. Nobody is sent back to one of them. */
const WAY_IN = /^\/(start|sign-in|sign-up|verify|forgot-password|join)(\/|$)/;

/** The screens for signed-in people draw only once someone is signed in. */
export const appScreensReady = (status: AuthStatus) => status === 'signedIn';

export function isResumableRoute(route: string | null | undefined): route is string {
  if (!route?.startsWith('/')) return false;
  const path = route.split('?', 1)[0]!.replace(/\/+$/, '');
  return path !== '' && !WAY_IN.test(path);
}

interface Arrival {
  pendingJoinCode?: string | null;
  entryRoute?: string | null;
  isNewAccount: boolean;
}

export function signInDestination({ pendingJoinCode, entryRoute, isNewAccount }: Arrival): SignInDestination {
  if (pendingJoinCode) return { kind: 'join', code: pendingJoinCode };
  if (isResumableRoute(entryRoute)) return { kind: 'resume', route: entryRoute };
  return { kind: isNewAccount ? 'welcome' : 'home' };
}

/** The group that an invite leads to. It belongs to the invite that opened the app, and to no other. */
function joinGroup(entryRoute: string | null | undefined, code: string) {
  const [, opened, group] = entryRoute?.match(/^\/join\/([^/?]+)\?(?:.*&)?group=([^&]*)/) ?? [];
  return opened === code && group ? group : null;
}

export function routeOf(destination: SignInDestination, entryRoute?: string | null) {
  switch (destination.kind) {
    case 'join': {
      const group = joinGroup(entryRoute, destination.code);
      return `/join/${destination.code}${group ? `?group=${group}` : ''}`;
    }
    case 'resume':
      return destination.route;
    case 'welcome':
      return WELCOME;
    case 'home':
      return TABS;
  }
}

interface PasswordNeed {
  /** A forgotten password is being replaced. */
  reset?: boolean;
  /** This way of signing in works without a password. */
  passwordOptional?: boolean;
}

export function needsPasswordScreen(account: Account, { reset, passwordOptional }: PasswordNeed = {}) {
  if (reset) return true;
  return !passwordOptional && !account.hasPassword && !account.google;
}

/** New people first say what they like, or set up the community that they came to start. */
export function landingPath(next: string, creator: boolean) {
  if (next !== WELCOME) return next;
  return creator ? '/(app)/create-community' : `/(app)/topics?then=${encodeURIComponent(TABS)}`;
}
