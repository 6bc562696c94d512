import { asWritten, type Both, withNote, type Words } from '../frame/words';
import { begins, dayAndClock } from '../people/beforeStart';
import { notify } from '../people/notifications';
import { personBy } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { callSetupOf, lacksLink, type StoredBooking } from './storedCalls';

const cancelledBy = (who: string): Both => ({
  en: `${who || 'A member'} cancelled the call`,
  hi: `${who || 'एक मेंबर'} ने कॉल रद्द कर दी`,
});

const withoutLink = ({ en, hi }: Both): Both => ({
  en: `${en}. Add the link first`,
  hi: `${hi}। पहले लिंक जोड़ें`,
});

/** "Your first consult · Mon, 28 Dec, 6:00 pm": creators have many calls of one name. */
export function callOn(name: string, { startsAt }: Pick<StoredBooking, 'startsAt'>): Both {
  const { en, hi } = dayAndClock(startsAt);
  return { en: `${name} · ${en}`, hi: `${name} · ${hi}` };
}

export function tellOfBooking(
  world: World,
  community: StoredCommunity,
  booking: StoredBooking,
  what: 'cancelled' | 'link' | 'reminder',
  side: 'member' | 'creator',
  reason: string | null = null,
) {
  const who = side === 'member' ? booking.personId : community.creatorId;
  const page = side === 'member' ? `bookings/${booking.id}` : 'manage/bookings';
  const name = callSetupOf(community).types.find((type) => type.id === booking.typeId)?.title ?? '';
  const member = personBy(world, booking.personId).displayName;
  const start = begins(booking.startsAt, personBy(world, who));
  // The creator has to hear whose call a colleague has cancelled.
  const isByTeam = side === 'creator' && what === 'cancelled' && booking.cancelledByTeam === true;
  const words: Record<typeof what, Words> = {
    cancelled:
      side === 'creator' && !isByTeam
        ? cancelledBy(member)
        : { en: 'The call was cancelled', hi: 'कॉल रद्द हो गई' },
    link: { en: 'The link of your call has changed', hi: 'आपकी कॉल का लिंक बदल गया है' },
    reminder: side === 'creator' && lacksLink(community, booking) ? withoutLink(start) : start,
  };
  notify(world, who, {
    type: `booking.${what}`,
    title:
      what !== 'reminder'
        ? callOn(isByTeam ? asWritten(name, member).en : name, booking)
        : asWritten(name, ...(side === 'creator' ? [member] : [])),
    body: withNote(words[what], reason),
    link: `/community/${community.id}/events/${page}`,
    communityId: community.id,
  });
}
