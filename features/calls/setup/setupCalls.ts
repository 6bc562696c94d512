import type { BookingType, BookingTypeChange, BookingTypeFields, CallSettings } from '@/contract/bookings';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';

const PATH = '/v1/communities/{communityId}/bookings';

const changeType = (communityId: string, typeId: string, body: BookingTypeChange) =>
  answerOf(api.PATCH(`${PATH}/types/{typeId}`, { params: { path: { communityId, typeId } }, body }));

/** Without an id it makes a new one. */
export const saveBookingType = (communityId: string, { id, ...body }: BookingTypeFields & { id?: string }) =>
  id
    ? changeType(communityId, id, body)
    : answerOf(api.POST(`${PATH}/types`, { params: { path: { communityId } }, body }));

export const archiveBookingType = (communityId: string, typeId: string) =>
  changeType(communityId, typeId, { archived: true });

/** `next` is a call type that changes along with the hours; it is saved first. */
export async function saveCallSetup(
  communityId: string,
  { settings, next }: { settings: CallSettings; next?: BookingType },
) {
  if (next) {
    const { id, title, durationMinutes, mode, meetingUrl, pricePaise } = next;
    await changeType(communityId, id, { title, durationMinutes, mode, meetingUrl, pricePaise });
  }
  return answerOf(api.PUT(`${PATH}/setup`, { params: { path: { communityId } }, body: settings }));
}
