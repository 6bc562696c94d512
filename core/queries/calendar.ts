import { queryOptions } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';
import { platformTime } from '@/core/clock/platformTime';

const WEEK_MS = 604_800_000;

function readCalendar(from: number, to: number) {
  const query = { from: new Date(from).toISOString(), to: new Date(to).toISOString() };
  return answerOf(api.GET('/v1/me/calendar', { params: { query } }));
}

const readWeekFrom = async (start: number) => (await readCalendar(start, start + WEEK_MS)).items;

/** What stands in my calendar for seven days, with what today has already brought. */
export const dayCalendarQuery = () =>
  queryOptions({
    queryKey: typedKey('me', 'calendar', 'your-day'),
    queryFn: () => readWeekFrom(new Date(platformTime()).setHours(0, 0, 0, 0)),
    staleTime: 60_000,
  });

/** What stands on the days that a month's page shows, and which kinds could not be read. */
export const calendarGridQuery = (from: number, to: number) =>
  queryOptions({
    queryKey: typedKey('me', 'calendar', 'days', from, to),
    queryFn: () => readCalendar(from, to),
    staleTime: 0,
  });
