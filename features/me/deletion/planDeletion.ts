import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { ApiError } from '@/core/api/ApiError';
import { isUnclear } from '@/core/api/isUnclear';
import { platformTime } from '@/core/clock/platformTime';
import { useSessionEnded } from '@/core/session/sessionNotices';
import { useAuth } from '@/core/session/useAuth';

import { useDeletionPlan } from './deletionPlan';

const DAY_MS = 86_400_000;
const PATIENCE_MS = 2500;
const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

const isNoAnswer = (error: unknown) =>
  isUnclear(error) || (error instanceof ApiError && error.code === 'network');

/**
 * Whether the platform has planned the deletion, asked with the tokens of the sign-in that would have ended with it:
 * renewing them would sign the person out before anybody knows why.
 */
async function isPlanned(accessToken: string): Promise<boolean> {
  const headers = { authorization: `Bearer ${accessToken}` };
  for (;;) {
    try {
      await answerOf(api.GET('/v1/me/deletion-blockers', { headers }));
      return false;
    } catch (error) {
      if (error instanceof ApiError && error.status === 401) return error.code === 'auth.session_revoked';
      if (!isNoAnswer(error)) throw error;
    }
    await wait(PATIENCE_MS);
  }
}

/** Plans the deletion and signs out. An answer that was lost is found out before anything else happens. */
export async function planDeletion(graceDays: number, onUnclear: () => void) {
  const { session } = useAuth.getState();
  if (!session) return;
  let purgeAfter: string;
  try {
    ({ purgeAfter } = await answerOf(api.DELETE('/v1/me')));
  } catch (error) {
    if (!isNoAnswer(error)) throw error;
    onUnclear();
    if (!(await isPlanned(session.accessToken))) throw error;
    purgeAfter = new Date(platformTime() + graceDays * DAY_MS).toISOString();
  }
  useDeletionPlan.setState({ purgeAfter });
  if (useAuth.getState().session?.account.id === session.account.id) await useAuth.getState().signOut();
  useSessionEnded.getState().set(null);
}
