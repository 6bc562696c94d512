import { asWritten, type Both, inOneText, withNote, type Words } from '../frame/words';
import { beginsFor } from '../people/beforeStart';
import { begins, nameAndTime } from '../frame/timeWords';
import { notify } from '../people/notifications';
import { personBy } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { sharesNumber } from './phoneConsent';
import { callSetupOf, isPhoneCall, lacksLink, type StoredBooking } from './storedCalls';

const cancelledBy = (who: string): Both => ({
  en: `${who || 'A member'} cancelled the call`,
  hi: `${who || 'एक मेंबर'} ने कॉल रद्द कर दी`,
});

const MONEY_BACK: Both = { en: 'What you paid comes back to you', hi: 'आपने जो दिया, वह आपको वापस मिलेगा' };
const NO_LINK: Both = { en: 'Add the link first', hi: 'पहले लिंक जोड़ें' };
const NO_NUMBER: Both = { en: 'No number yet', hi: 'अभी कोई नंबर नहीं मिला' };

function reminderOf(community: StoredCommunity, booking: StoredBooking, isMember: boolean) {
  const lacksNumber = isPhoneCall(community, booking) && !sharesNumber(community, booking.id);
  if (isMember) return beginsFor(booking.startsAt, lacksNumber);
  const start = begins(booking.startsAt);
  if (lacksLink(community, booking)) return inOneText([start, NO_LINK]);
  return lacksNumber ? inOneText([start, NO_NUMBER]) : start;
}

export function tellOfBooking(
  world: World,
  community: StoredCommunity,
  booking: StoredBooking,
  what: 'cancelled' | 'link' | 'reminder',
  side: 'member' | 'creator',
  { reason = null, isRefunded = false }: { reason?: string | null; isRefunded?: boolean } = {},
) {
  const who = side === 'member' ? booking.personId : community.creatorId;
  const page = side === 'member' ? `bookings/${booking.id}` : 'manage/bookings';
  const name = callSetupOf(community).types.find((type) => type.id === booking.typeId)?.title ?? '';
  const member = personBy(world, booking.personId).displayName;
  // The creator has to hear whose call a colleague has cancelled.
  const isByTeam = side === 'creator' && what === 'cancelled' && booking.cancelledByTeam === true;
  const words: Record<typeof what, Words> = {
    cancelled:
      side === 'creator' && !isByTeam
        ? cancelledBy(member)
        : { en: 'The call was cancelled', hi: 'कॉल रद्द हो गई' },
    link: { en: 'The link of your call has changed', hi: 'आपकी कॉल का लिंक बदल गया है' },
    reminder: reminderOf(community, booking, side === 'member'),
  };
  const body = withNote(words[what], reason?.replace(/[.।]$/, ''));
  notify(world, who, {
    type: `booking.${what}`,
    title:
      what !== 'reminder'
        ? nameAndTime(isByTeam ? asWritten(name, member).en : name, booking.startsAt)
        : asWritten(name, ...(side === 'creator' ? [member] : [])),
    body: isRefunded && side === 'member' ? inOneText([body, MONEY_BACK]) : body,
    link: `/community/${community.id}/events/${page}`,
    communityId: community.id,
    until: what === 'reminder' ? booking.startsAt : null,
  });
}
