/*
 * Keeps a list of events for each community, empty at first, and serves single events from it;
 * tickets and calendar are answered with empty lists.
 */
import type { Event } from '@/contract/event';
import { keptFor } from './frame/keptFor';
import { on } from './frame/on';
import { refuse } from './frame/Refusal';
import { mySide } from './world/access';
import type { StoredCommunity } from './world/StoredCommunity';

export const eventsOf = keptFor((_community: StoredCommunity): Event[] => []);

on('GET /v1/communities/{communityId}/events/{eventId}', ({ world, me, path }) => {
  // The event is looked for only within the community that `mySide` gives this reader.
  const event = eventsOf(mySide(world, me, path.communityId)).find(({ id }) => id === path.eventId);
  return event ?? refuse(404, 'event.not_found', 'This event does not exist');
});

on('GET /v1/me/event-tickets', () => ({ tickets: [] }));

on('GET /v1/me/calendar', () => ({ items: [] }));
