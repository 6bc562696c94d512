import { queryOptions } from '@tanstack/react-query';

import type { Community } from '@/contract/community';
import type { QuietHours } from '@/contract/signIn';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { zoneHere } from '@/core/format/inIndia';

import { typedKey } from '../cache/typedKey';
import { fetchCommunity } from './community';

/** The nights of people who have not chosen any. */
export const DEFAULT_QUIET: QuietHours = { start: '22:00', end: '07:00', tz: 'Asia/Kolkata', off: [] };

export const putMyQuietHours = async (quietHours: QuietHours | null) =>
  (await answerOf(api.PUT('/v1/me/quiet-hours', { body: { quietHours } }))).quietHours;

/** Gives an account the usual nights by this phone's clock, unless it has its own. */
export async function keepNightsQuiet() {
  const { data } = await api.GET('/v1/me/quiet-hours');
  if (data && !data.quietHours)
    await putMyQuietHours({ ...DEFAULT_QUIET, tz: zoneHere() }).catch(() => undefined);
}

export const communityQuietHoursKey = (communityId: string) =>
  typedKey<NonNullable<Community['quietHours']> | null>('communities', communityId, 'quiet-hours');

/** The hours of a community itself, which its creator sets. */
export const communityQuietHoursQuery = ({ id }: { id: string }) =>
  queryOptions({
    queryKey: communityQuietHoursKey(id),
    queryFn: async () => (await fetchCommunity(id)).quietHours ?? null,
  });
