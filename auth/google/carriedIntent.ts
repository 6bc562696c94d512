import { useAuth } from '@/core/session/useAuth';

import { useStartIntent } from '../landing/useStartIntent';

/** A browser leaves the app for Google's page, and what the app knew only in memory with it. */
export const carriedIntent = () =>
  JSON.stringify({
    invite: useAuth.getState().pendingJoinCode,
    creator: useStartIntent.getState().creator,
  });

export function restoreIntent(carried: string | undefined) {
  if (!carried) return;
  const { invite, creator } = JSON.parse(carried) as { invite: string | null; creator: boolean };
  useAuth.getState().setPendingJoinCode(invite);
  useStartIntent.getState().setCreator(creator);
}
