import { type Both, withNote, type Words } from '../frame/words';
import { dayWords } from '../frame/timeWords';
import { notify } from '../people/notifications';
import { communityBy, whoMay } from '../world/access';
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

export function tellGuests(
  world: World,
  event: StoredEvent,
  tickets: StoredTicket[],
  { note, ...news }: { type: `event.${string}`; title: Words; note?: string | null; until?: string | null },
) {
  const { id, communityId } = event;
  for (const { personId, id: ticketId } of tickets)
    notify(world, personId, {
      ...news,
      body: withNote(nameAndDay(event), note),
      link: `/community/${communityId}/events/${ON_TICKET.has(news.type) ? `tickets/${ticketId}` : id}`,
      communityId,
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
