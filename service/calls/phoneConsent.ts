import type { ConsentSubject } from '@/contract/phoneConsent';
import { nextId } from '../frame/ids';
import { keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { hasCome } from '../learning/indiaDays';
import { mustCreate, mySide, personBy } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import { bookingBy, type StoredBooking } from './storedCalls';

/** The id of each consent, by the booking that it is for. */
const consentsOf = keptFor((_community: StoredCommunity) => new Map<string, string>());

const notFound = () => refuse(404, 'booking.not_found', 'This booking does not exist');

const subjectOf = (community: StoredCommunity, { subjectType, subjectId }: ConsentSubject) =>
  subjectType === 'booking' ? bookingBy(community, subjectId) : notFound();

function mySubject(community: StoredCommunity, me: Person, subject: ConsentSubject) {
  const booking = subjectOf(community, subject);
  return booking.personId === me.id ? booking : notFound();
}

const isOver = ({ status, endsAt }: StoredBooking) => status === 'cancelled' || hasCome(endsAt);

const consentView = (id: string, { phone }: Person) => ({
  id,
  maskedPhone: phone ? `•••••• ${phone.slice(-4)}` : undefined,
});

on('POST /v1/communities/{communityId}/consult/phone-consent', ({ world, me, path, body }) => {
  const community = mySide(world, me, path.communityId);
  const booking = mySubject(community, me, body);
  if (!me.phone) refuse(409, 'consent.no_phone', 'Add your phone number first');
  if (isOver(booking)) refuse(409, 'consent.over', 'This call is over');
  const id = consentsOf(community).get(booking.id) ?? nextId();
  consentsOf(community).set(booking.id, id);
  return { consent: consentView(id, me) };
});

on('GET /v1/communities/{communityId}/consult/phone-consent/mine', ({ world, me, path, query }) => {
  const community = mySide(world, me, path.communityId);
  const booking = mySubject(community, me, query);
  const id = consentsOf(community).get(booking.id);
  return { consent: id && !isOver(booking) ? consentView(id, me) : null };
});

on('GET /v1/communities/{communityId}/consult/phone-consent/lookup', ({ world, me, path, query }) => {
  // The member was promised that the creator alone sees it.
  const community = mustCreate(world, me, path.communityId);
  const booking = subjectOf(community, query);
  const isShared =
    consentsOf(community).has(booking.id) && booking.status === 'confirmed' && !isOver(booking);
  return { phone: isShared ? (personBy(world, booking.personId).phone ?? null) : null };
});

on('DELETE /v1/communities/{communityId}/consult/phone-consent/{consentId}', ({ world, me, path }) => {
  const community = mySide(world, me, path.communityId);
  const [subjectId] = [...consentsOf(community)].find(([, id]) => id === path.consentId) ?? [];
  if (subjectId)
    consentsOf(community).delete(mySubject(community, me, { subjectType: 'booking', subjectId }).id);
  return { consent: null };
});
