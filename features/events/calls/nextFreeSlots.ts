/*
 * Describes the queries that find the next free times for a type of call, with at most one time
 * for each day.
 */
import { queryOptions } from '@tanstack/react-query';

import type { CallBooking } from '@/contract/bookings';
import { todayKey } from '@/core/format/dayKeys';
import { bookingsKey, fetchBookingSlots } from '@/core/queries/bookings';

/** The first open time of each of the next days that have one. */
export const firstOpenTimesQuery = (
  communityId: string,
  typeId: string,
  dayCount: number,
  today: () => string,
) =>
  queryOptions({
    queryKey: bookingsKey(communityId, 'slots', typeId, `next ${dayCount}`),
    // Today's answer names the days, and the first dayCount of them are then asked at once. A day
    // without slots adds nothing, so three days may give two times, and one failed day fails the
    // whole query.
    queryFn: async () => {
      const slotsOn = (date: string) => fetchBookingSlots(communityId, typeId, date);
      const { days } = await slotsOn(today());
      const answers = await Promise.all(days.slice(0, dayCount).map(slotsOn));
      return answers.flatMap(({ slots }) => slots.slice(0, 1));
    },
  });

export const nextFreeSlotsQuery = ({ communityId, type }: Pick<CallBooking, 'communityId' | 'type'>) =>
  firstOpenTimesQuery(communityId, type.id, 3, todayKey);
