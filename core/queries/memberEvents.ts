import type { QueryClient } from '@tanstack/react-query';
import type { Event, OwnTicket } from '@/contract/event';
import { eventKey, eventsKey, ticketKey } from './events';
import { eventTicketsKey } from './keys';

// What the team changes reaches the lists that members' pages read. An entry that is not cached stays away.

const isListed = ({ status }: Event) => status === 'published' || status === 'completed';

export function syncMemberEvent(client: QueryClient, communityId: string, event: Event) {
  client.setQueryData(eventsKey(communityId), (list) => {
    if (!list) return undefined;
    const old = list.find(({ id }) => id === event.id);
    const others = old ? list.filter((each) => each !== old) : list;
    if (!isListed(event)) return others;
    const later = others.findIndex(({ startsAt }) => startsAt > event.startsAt);
    const at = later < 0 ? others.length : later;
    return [...others.slice(0, at), event, ...others.slice(at)];
  });
  client.setQueryData(
    eventKey(communityId, event.id),
    (old) => old && { ...old, ...event, myTicket: old.myTicket },
  );
}

export function patchMemberEvent(
  client: QueryClient,
  communityId: string,
  eventId: string,
  patch: Partial<Event>,
) {
  client.setQueryData(eventsKey(communityId), (list) =>
    list?.flatMap((event) => (event.id === eventId ? [{ ...event, ...patch }].filter(isListed) : [event])),
  );
  client.setQueryData(eventKey(communityId, eventId), (old) => old && { ...old, ...patch });
}

export function patchMemberTicket(
  client: QueryClient,
  communityId: string,
  eventId: string,
  ticketId: string,
  patch: Partial<OwnTicket>,
) {
  const patched = (event: Event) =>
    event.myTicket?.id === ticketId ? { ...event, myTicket: { ...event.myTicket, ...patch } } : event;
  client.setQueryData(eventsKey(communityId), (list) => list?.map(patched));
  client.setQueryData(eventKey(communityId, eventId), (old) => old && patched(old));
  client.setQueryData(ticketKey(ticketId), (old) => old && { ...old, ...patch, event: patched(old.event) });
  client.setQueryData(
    eventTicketsKey,
    (old) =>
      old && {
        tickets: old.tickets.map((ticket) =>
          ticket.id === ticketId ? { ...ticket, ...patch, event: patched(ticket.event) } : ticket,
        ),
      },
  );
}
