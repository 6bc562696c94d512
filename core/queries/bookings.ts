import { queryOptions } from '@tanstack/react-query';
import type { CallBooking, CallSetup } from '@/contract/bookings';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

const at = (communityId: string) => ({ params: { path: { communityId } } });

export const bookingsKey = (communityId: string, ...rest: string[]) =>
  typedKey('communities', communityId, 'bookings', ...rest);

export const bookingSetupKey = (communityId: string) =>
  typedKey<CallSetup>(bookingsKey(communityId, 'setup'));
export const bookingListKey = (communityId: string) =>
  typedKey<CallBooking[]>(bookingsKey(communityId, 'list'));

export const myBookingsKey = typedKey<CallBooking[]>('me', 'bookings');

export const myBookingsQuery = () =>
  queryOptions({
    queryKey: myBookingsKey,
    queryFn: async () => (await answerOf(api.GET('/v1/me/bookings'))).bookings,
  });

/** The calls that members can book, and the hours for them. */
export const bookingTypesQuery = (communityId: string) =>
  queryOptions({
    queryKey: typedKey<CallSetup>(bookingsKey(communityId, 'types')),
    queryFn: () => answerOf(api.GET('/v1/communities/{communityId}/bookings', at(communityId))),
  });

export const fetchBookingSlots = (communityId: string, typeId: string, date: string) =>
  answerOf(
    api.GET('/v1/communities/{communityId}/bookings/slots', {
      params: { path: { communityId }, query: { typeId, date } },
    }),
  );

export const bookingSlotsQuery = (communityId: string, typeId: string, date: string) =>
  queryOptions({
    queryKey: bookingsKey(communityId, 'slots', typeId, date),
    queryFn: () => fetchBookingSlots(communityId, typeId, date),
  });

/** For the team, with archived types and meeting links. */
export const bookingSetupQuery = (communityId: string) =>
  queryOptions({
    queryKey: bookingSetupKey(communityId),
    queryFn: () => answerOf(api.GET('/v1/communities/{communityId}/bookings/setup', at(communityId))),
  });

/** For the team: all calls that were booked. */
export const bookingListQuery = (communityId: string) =>
  queryOptions({
    queryKey: bookingListKey(communityId),
    queryFn: async () =>
      (await answerOf(api.GET('/v1/communities/{communityId}/bookings/list', at(communityId)))).bookings,
  });
