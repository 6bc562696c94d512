import type { AuthStatus } from '@/core/session/session';

/** Which groups of screens may be shown: both until it is known whether someone is signed in. */
export const rootGroups = (status: AuthStatus) => ({
  auth: status !== 'signedIn',
  app: status !== 'signedOut',
});
