import { useAuth } from '@/core/session/useAuth';

import { useStartIntent } from '../landing/useStartIntent';
import { comeBackTo, entryRoute } from '../links/entryRoute';

interface Intent {
  invite: string | null;
  creator: boolean;
  /** The page that the person was on the way to. */
  route: string | null;
}

/** A browser leaves the app for Google's page, and what the app knew only in memory with it. */
export const carriedIntent = () =>
  JSON.stringify({
    invite: useAuth.getState().pendingJoinCode,
    creator: useStartIntent.getState().creator,
    route: entryRoute(),
  } satisfies Intent);

export function restoreIntent(carried: string | undefined) {
  if (!carried) return;
  const { invite, creator, route } = JSON.parse(carried) as Intent;
  useAuth.getState().setPendingJoinCode(invite);
  useStartIntent.getState().setCreator(creator);
  if (route) comeBackTo(route);
}
