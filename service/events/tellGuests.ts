import { notify } from '../notifications';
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
      body: note ? `${title}: ${note}` : title,
      link: `/community/${communityId}/events/${id}`,
      communityId,
    });
}
