import { keptFor } from '../frame/keptFor';
import { isStaff, mayRead } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';
import { demoEvent } from './demoEvent';
import { heldLive } from '../video/storedLive';
import { isLiveTicket, type StoredEvent } from './StoredEvent';
import { toldEvents } from './toldEvents';

/** The one source of a community's events, with drafts and those that were cancelled. */
export const eventsOf = keptFor((community: StoredCommunity) =>
  (toldEvents[community.handle]?.() ?? []).map((told) => demoEvent(community, told)),
);

export const byStart = (a: { startsAt: string }, b: { startsAt: string }) =>
  a.startsAt.localeCompare(b.startsAt);

/** What members' lists show, by its start. */
export const listedEvents = (community: StoredCommunity) =>
  eventsOf(community)
    .filter(({ status, archived }) => !archived && (status === 'published' || status === 'completed'))
    .toSorted(byStart);

heldLive.push((community) =>
  eventsOf(community)
    .filter(
      ({ kind, delivery, status }) => kind === 'online' && delivery === 'live' && status === 'published',
    )
    .map(({ id, title, startsAt, endsAt, hostGroupId, tickets }) => ({
      ref: `event ${id}`,
      title,
      startsAt,
      endsAt,
      groupId: hostGroupId,
      opensTo: (personId) =>
        tickets.some((ticket) => ticket.personId === personId && ticket.status === 'confirmed'),
    })),
);

/** An event of one group is for those who are in that group, or hold a ticket. */
export function isOpenTo(community: StoredCommunity, event: StoredEvent, personId: string) {
  if (!event.hostGroupId || isStaff(community, personId)) return true;
  if (event.tickets.some((ticket) => ticket.personId === personId && isLiveTicket(ticket))) return true;
  return community.groups.some(
    (group) => group.id === event.hostGroupId && mayRead(community, group, personId),
  );
}
