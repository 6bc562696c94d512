import { queryOptions } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

const WEEK_MS = 604_800_000;

async function readWeekFrom(start: number) {
  const query = { from: new Date(start).toISOString(), to: new Date(start + WEEK_MS).toISOString() };
  return (await answerOf(api.GET('/v1/me/calendar', { params: { query } }))).items;
}

/** What stands in my calendar for the next seven days. */
export const comingUpQuery = () =>
  queryOptions({
    queryKey: typedKey('me', 'calendar', 'coming-up'),
    queryFn: () => readWeekFrom(Date.now()),
  });

/** The same, with what today has already brought. */
export const dayCalendarQuery = () =>
  queryOptions({
    queryKey: typedKey('me', 'calendar', 'your-day'),
    queryFn: () => readWeekFrom(new Date().setHours(0, 0, 0, 0)),
    staleTime: 60_000,
  });
