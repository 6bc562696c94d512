import { inHindi } from '../frame/inHindi';
import { notify } from '../people/notifications';
import { personBy } from '../world/access';
import type { World } from '../world/World';
import type { StoredEvent, StoredTicket } from './StoredEvent';

export function tellGuests(
  world: World,
  event: StoredEvent,
  tickets: StoredTicket[],
  { note, ...news }: { type: `event.${string}`; title: string; note?: string | null },
) {
  const { id, communityId, title } = event;
  for (const { personId } of tickets)
    notify(world, personId, {
      ...news,
      title: personBy(world, personId).locale === 'hi' ? inHindi(news.title) : news.title,
      body: note ? `${title}: ${note}` : title,
      link: `/community/${communityId}/events/${id}`,
      communityId,
    });
}
