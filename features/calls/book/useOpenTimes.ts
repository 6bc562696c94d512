import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { platformTime } from '@/core/clock/platformTime';
import { useTimely } from '@/core/clock/useTimely';
import { istDayKey, todayKey } from '@/core/format/dayKeys';
import { bookingSlotsQuery } from '@/core/queries/bookings';

/** The days and starts of one call type, and which of them are chosen. */
export function useOpenTimes(communityId: string, typeId: string, offered?: string) {
  const [start, setStart] = useState(() =>
    offered && Date.parse(offered) > platformTime() ? offered : null,
  );
  const [picked, setPicked] = useState(start && istDayKey(start));
  const now = useTimely(todayKey);
  const today = useQuery(bookingSlotsQuery(communityId, typeId, now));
  const day = picked ?? today.data?.days[0] ?? now;
  const query = useQuery(bookingSlotsQuery(communityId, typeId, day));
  return {
    query,
    /** The chosen start is not among the open ones any more. */
    isGone:
      start !== null &&
      query.isFetchedAfterMount &&
      !query.isFetching &&
      query.data !== undefined &&
      !query.data.slots.includes(start),
    /** Stands while the starts of another day are on their way. */
    calendar: query.data ?? today.data,
    day,
    start,
    pickDay(next: string) {
      setPicked(next);
      setStart(null);
    },
    pickStart(next: string | null) {
      // The first open day may change with the next read; a chosen start keeps its own.
      setPicked(day);
      setStart(next);
    },
  };
}

export type OpenTimes = ReturnType<typeof useOpenTimes>;
