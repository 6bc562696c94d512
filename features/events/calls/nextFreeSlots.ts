import { queryOptions } from '@tanstack/react-query';

import type { CallBooking } from '@/contract/bookings';
import { todayKey } from '@/core/format/dayKeys';
import { bookingsKey, fetchBookingSlots } from '@/core/queries/bookings';

/** The first open time of each of the next three days that have one. */
export const nextFreeSlotsQuery = ({ communityId, type }: Pick<CallBooking, 'communityId' | 'type'>) =>
  queryOptions({
    queryKey: bookingsKey(communityId, 'slots', type.id, 'next'),
    queryFn: async () => {
      const slotsOn = (date: string) => fetchBookingSlots(communityId, type.id, date);
      const { days } = await slotsOn(todayKey());
      const answers = await Promise.all(days.slice(0, 3).map(slotsOn));
      return answers.flatMap(({ slots }) => slots.slice(0, 1));
    },
  });
