import type { BookedCall, CallWish } from '@/contract/bookings';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { isUnclear } from '@/core/api/isUnclear';

/** A lost answer may hide a booking that is paid: it is looked for before anybody is told to try again. */
export async function askForBooking(communityId: string, body: CallWish): Promise<BookedCall> {
  try {
    return await answerOf(
      api.POST('/v1/communities/{communityId}/bookings', { params: { path: { communityId } }, body }),
    );
  } catch (error) {
    if (!isUnclear(error)) throw error;
    const mine = await answerOf(api.GET('/v1/me/bookings')).catch(() => undefined);
    const booking = mine?.bookings.find(
      ({ type, startsAt, status }) =>
        status === 'confirmed' && type.id === body.typeId && startsAt === body.startsAt,
    );
    if (!booking) throw error;
    return { booking };
  }
}
