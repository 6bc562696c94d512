import { asWritten, withNote, type Words } from '../frame/words';
import { notify } from '../people/notifications';
import type { World } from '../world/World';
import type { StoredEvent, StoredTicket } from './StoredEvent';

export function tellGuests(
  world: World,
  event: StoredEvent,
  tickets: StoredTicket[],
  { note, ...news }: { type: `event.${string}`; title: Words; note?: string | null },
) {
  const { id, communityId, title } = event;
  for (const { personId } of tickets)
    notify(world, personId, {
      ...news,
      body: withNote(asWritten(title), note),
      link: `/community/${communityId}/events/${id}`,
      communityId,
    });
}
