import { asWritten, withNote } from '../frame/words';
import { begins } from '../people/beforeStart';
import { notify } from '../people/notifications';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { callSetupOf, type StoredBooking } from './storedCalls';

const WORDS = {
  cancelled: { en: 'The call was cancelled', hi: 'कॉल रद्द हो गई' },
  link: { en: 'The link of your call has changed', hi: 'आपकी कॉल का लिंक बदल गया है' },
};

export function tellOfBooking(
  world: World,
  community: StoredCommunity,
  booking: StoredBooking,
  what: keyof typeof WORDS | 'reminder',
  side: 'member' | 'creator',
  reason: string | null = null,
) {
  const who = side === 'member' ? booking.personId : community.creatorId;
  const page = side === 'member' ? `bookings/${booking.id}` : 'manage/bookings';
  notify(world, who, {
    type: `booking.${what}`,
    title: asWritten(callSetupOf(community).types.find((type) => type.id === booking.typeId)?.title ?? ''),
    body: withNote(what === 'reminder' ? begins(booking.startsAt) : WORDS[what], reason),
    link: `/community/${community.id}/events/${page}`,
    communityId: community.id,
  });
}
