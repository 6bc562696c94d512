/*
 * Keeps a member's agreement that the creator may see their phone number for one call, event
 * ticket or class. Calls and tickets are first turned into a common `Subject`, and their consents
 * live in a map from subject id to consent id. A class has no entry there: the yes is a flag on
 * the member's places, and the class id serves as consent id. The routes for the member look for a
 * class first and fall back to the map, while the creator's lookup reads the map alone.
 */
import { CALL_LATE_MS } from '@/contract/agreed/waits';
import type { ConsentSubject } from '@/contract/phoneConsent';
import { hasEnded, isLiveTicket } from '../events/StoredEvent';
import { eventsOf } from '../events/storedEvents';
import { nextId } from '../frame/ids';
import { keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { batchesOf, placesOf } from '../batches/storedBatches';
import { hasCome, later } from '../frame/indiaDays';
import { communityBy, mustCreate, personBy } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import { bookingsOf } from './storedCalls';

/** The id of each consent, by the booking or ticket that it is for. */
const consentsOf = keptFor((_community: StoredCommunity) => new Map<string, string>());

/** Whether the creator sees the number for this booking or ticket. */
export const sharesNumber = (community: StoredCommunity, subjectId: string) =>
  consentsOf(community).has(subjectId);

/**
 * What the routes need to know of a call or ticket, whichever of the two it is.
 */
interface Subject {
  id: string;
  personId: string;
  /**
   * Not needed for giving consent: a member can agree while the call is pending, but the creator
   * sees no number until it is confirmed.
   */
  isBooked: boolean;
  isOver: boolean;
}

/**
 * `refuse` throws, so this can stand where a subject is expected.
 */
const notFound = () => refuse(404, 'booking.not_found', 'This booking does not exist');

/**
 * Gives a list of one or none, in the same shape as `phoneTicket`, so that callers can swap one
 * for the other.
 */
const bookedCall = (community: StoredCommunity, wanted: string): Subject[] =>
  bookingsOf(community)
    .filter(({ id }) => id === wanted)
    .map(({ id, personId, status, endsAt }) => ({
      id,
      personId,
      isBooked: status === 'confirmed',
      isOver: status === 'cancelled' || hasCome(later(endsAt, CALL_LATE_MS)),
    }));

/** Only an event that is held by phone asks its guests for their numbers. */
const phoneTicket = (community: StoredCommunity, wanted: string): Subject[] =>
  eventsOf(community)
    .filter(({ kind, delivery }) => kind === 'online' && delivery === 'phone')
    .flatMap((event) =>
      event.tickets
        .filter(({ id }) => id === wanted)
        .map((ticket) => ({
          id: ticket.id,
          personId: ticket.personId,
          isBooked: ticket.status === 'confirmed',
          isOver: !isLiveTicket(ticket) || event.status === 'cancelled' || hasEnded(event),
        })),
    );

/**
 * Any `subjectType` other than 'ticket' is looked up as a call.
 */
const subjectOf = (community: StoredCommunity, { subjectType, subjectId }: ConsentSubject) =>
  (subjectType === 'ticket' ? phoneTicket : bookedCall)(community, subjectId)[0] ?? notFound();

/** My own call or ticket. Who has left the community still has it, and may take the number back. */
function mySubject(community: StoredCommunity, me: Person, wanted: ConsentSubject) {
  const subject = subjectOf(community, wanted);
  // Somebody else's booking gets the same answer as one that does not exist, so the reply does not
  // give away that it is there.
  return subject.personId === me.id ? subject : notFound();
}

/** My places in a class, which remember it themselves. The class gives the consent its id. */
const classPlaces = (community: StoredCommunity, me: Person, batchId: string) =>
  batchesOf(community)
    .filter(({ id }) => id === batchId)
    .flatMap((batch) => placesOf(batch, me.id));

/**
 * Shows the last four digits only: 9876543210 becomes •••••• 3210.
 */
const consentView = (id: string, { phone }: Person) => ({
  id,
  maskedPhone: phone ? `•••••• ${phone.slice(-4)}` : undefined,
});

on('POST /v1/communities/{communityId}/consult/phone-consent', ({ world, me, path, body }) => {
  const community = communityBy(world, path.communityId);
  // A class is found by `subjectId` alone, whatever `subjectType` says.
  const places = classPlaces(community, me, body.subjectId);
  const subject = places.length > 0 ? null : mySubject(community, me, body);
  if (!me.phone) refuse(409, 'consent.no_phone', 'Add your phone number first');
  if (!subject) {
    for (const place of places) place.sharePhone = true;
    return { consent: consentView(body.subjectId, me) };
  }
  if (subject.isOver) refuse(409, 'consent.over', 'This call is over');
  // Agreeing twice keeps the first id, so a consent id that was handed out earlier can still be
  // used to withdraw.
  const id = consentsOf(community).get(subject.id) ?? nextId();
  consentsOf(community).set(subject.id, id);
  return { consent: consentView(id, me) };
});

on('GET /v1/communities/{communityId}/consult/phone-consent/mine', ({ world, me, path, query }) => {
  // Whoever came with Google may have said yes without a number: nobody could call them.
  if (!me.phone) return { consent: null };
  const community = communityBy(world, path.communityId);
  const places = classPlaces(community, me, query.subjectId);
  // One place that shares the number is enough for the class to count as agreed.
  if (places.length > 0)
    return { consent: places.some(({ sharePhone }) => sharePhone) ? consentView(query.subjectId, me) : null };
  const subject = mySubject(community, me, query);
  const id = consentsOf(community).get(subject.id);
  // The entry stays in the map once the call is over, but is no longer reported as given.
  return { consent: id && !subject.isOver ? consentView(id, me) : null };
});

on('GET /v1/communities/{communityId}/consult/phone-consent/lookup', ({ world, me, path, query }) => {
  // The member was promised that the creator alone sees it.
  const community = mustCreate(world, me, path.communityId);
  const { id, personId, isBooked, isOver } = subjectOf(community, query);
  // All three are checked at the time of asking. A call that is cancelled after the yes hides the
  // number again, though its consent is still stored.
  const isShared = consentsOf(community).has(id) && isBooked && !isOver;
  return { phone: isShared ? (personBy(world, personId).phone ?? null) : null };
});

on('DELETE /v1/communities/{communityId}/consult/phone-consent/{consentId}', ({ world, me, path }) => {
  const community = communityBy(world, path.communityId);
  // The id may be that of a class. In that case no map entry normally matches and the loops below
  // have nothing to do.
  for (const place of classPlaces(community, me, path.consentId)) place.sharePhone = false;
  // The map is keyed by subject, so a consent id has to be searched among the values.
  const given = [...consentsOf(community)].find(([, id]) => id === path.consentId);
  // The entry does not say whether it belongs to a call or a ticket, so both are tried. Only the
  // owner's entry is deleted; an unknown or foreign id gets the same reply and changes nothing.
  for (const find of given ? [bookedCall, phoneTicket] : [])
    for (const { id, personId } of find(community, given![0]))
      if (personId === me.id) consentsOf(community).delete(id);
  return { consent: null };
});
