import { type Both, withNote, type Words } from '../frame/words';
import { dayWords } from '../frame/timeWords';
import { notify } from '../people/notifications';
import { communityBy, isBanned, whoMay } from '../world/access';
import type { Person } from '../world/Person';
import type { World } from '../world/World';
import type { StoredEvent, StoredTicket } from './StoredEvent';

/** "Sunday long run, Sun, 3 Jan": there may be one of that name each week. */
export function nameAndDay({ title, startsAt }: StoredEvent): Both {
  const { en, hi } = dayWords(startsAt);
  return { en: `${title}, ${en}`, hi: `${title}, ${hi}` };
}

/** The button to pay stands on the ticket, and after a cancellation, nothing else is open to guests who have left. */
const ON_TICKET = new Set(['event.payment_due', 'event.payment_late', 'event.cancelled']);

/** Whoever is banned since has their ticket alone. */
export const guestLink = (
  world: World,
  { id, communityId }: StoredEvent,
  ticket: StoredTicket,
  onTicket: boolean,
) =>
  `/community/${communityId}/events/${onTicket || isBanned(communityBy(world, communityId), ticket.personId) ? `tickets/${ticket.id}` : id}`;

export function tellGuests(
  world: World,
  event: StoredEvent,
  tickets: StoredTicket[],
  { note, ...news }: { type: `event.${string}`; title: Words; note?: string | null; until?: string | null },
) {
  for (const ticket of tickets)
    notify(world, ticket.personId, {
      ...news,
      body: withNote(nameAndDay(event), note),
      link: guestLink(world, event, ticket, ON_TICKET.has(news.type)),
      communityId: event.communityId,
    });
}

/** Those who run it come, too, and need not be the one who has changed it. With a ticket they hear of it as guests. */
export function tellHosts(
  world: World,
  by: Person,
  event: StoredEvent,
  guests: StoredTicket[],
  news: { type: `event.${string}`; title: Words },
) {
  const { id, communityId } = event;
  for (const who of whoMay(communityBy(world, communityId), 'products.manage'))
    if (who !== by.id && !guests.some(({ personId }) => personId === who))
      notify(world, who, {
        ...news,
        body: nameAndDay(event),
        link: `/community/${communityId}/events/manage/${id}`,
        communityId,
      });
}
