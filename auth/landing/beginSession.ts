import { queryClient } from '@/core/cache/queryClient';
import { typedKey } from '@/core/cache/typedKey';
import type { AuthSession } from '@/core/session/session';
import { useSessionEnded } from '@/core/session/sessionNotices';
import { useAuth } from '@/core/session/useAuth';

import { forgetWayIn } from '../code/keptWayIn';

/** Each way of signing in ends here. */
export async function beginSession(session: AuthSession) {
  await useAuth.getState().setSession(session);
  // What a visitor has read doesn't know who is a member.
  queryClient.removeQueries({ queryKey: typedKey('public-community') });
  useSessionEnded.getState().set(null);
  forgetWayIn();
}
