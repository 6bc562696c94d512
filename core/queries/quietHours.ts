import type { QuietHours } from '@/contract/signIn';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';

/** The nights of people who have not chosen any. */
export const DEFAULT_QUIET: QuietHours = { start: '22:00', end: '07:00', tz: 'Asia/Kolkata', off: [] };

export const putMyQuietHours = async (quietHours: QuietHours | null) =>
  (await answerOf(api.PUT('/v1/me/quiet-hours', { body: { quietHours } }))).quietHours;

/** Gives an account the usual nights, unless it has its own. */
export async function keepNightsQuiet() {
  const { data } = await api.GET('/v1/me/quiet-hours');
  if (data && !data.quietHours) await putMyQuietHours(DEFAULT_QUIET).catch(() => undefined);
}
