import type { EventRefundRequest } from '@/contract/eventTools';
import { nextId } from '../../frame/ids';
import { keptFor } from '../../frame/keptFor';
import { on } from '../../frame/on';
import { refuse } from '../../frame/Refusal';
import { personIn } from '../../world/personIn';
import { orNone, text } from '../../frame/checks';
import { mayManage, mustBeOthers } from '../../world/access';
import type { StoredCommunity } from '../../world/StoredCommunity';
import type { World } from '../../world/World';
import { badEvent } from '../checkEvent';
import { endTicket } from '../endTicket';
import { moneyBackNews } from '../eventNews';
import { eventBy, ticketBy } from '../events';
import { isFreeToCancel, ticketView } from '../eventView';
import { ticketOrders } from '../seats';
import { holdsSeat, isLiveTicket, type StoredEvent, type StoredTicket } from '../StoredEvent';
import { tellGuests } from '../tellGuests';
import { paidPaiseOf } from './attendeeView';

/** Newest first. */
const decidedOf = keptFor((_event: StoredEvent): EventRefundRequest[] => []);

/** Whether ending this ticket sends money back: of that its guest hears anyway. */
const hearsOfMoney = (world: World, { id }: StoredTicket) =>
  ticketOrders(world, id).some(
    ({ paidAt, totalPaise, refundedPaise }) => paidAt && totalPaise > refundedPaise,
  );

/** Their event may have been put off since they asked: then they get the money back by themselves. */
const refusalTo = (event: StoredEvent, ticket: StoredTicket) =>
  isFreeToCancel(event, ticket) ? moneyBackNews(event, ticket) : 'No refund: your ticket stays valid';

/** A request waits as a mark on its ticket, and goes by that ticket's id. */
export const openRequests = (world: World, community: StoredCommunity, event: StoredEvent) =>
  event.tickets.flatMap((ticket): EventRefundRequest[] => {
    if (!ticket.refundAskedAt || !holdsSeat(ticket)) return [];
    const { name, alias, avatarKey } = personIn(world, community, ticket.personId);
    return [
      {
        id: ticket.id,
        ticketId: ticket.id,
        name: name ?? alias,
        avatarKey,
        tierName: ticketView(event, ticket).tierName,
        amountPaise: paidPaiseOf(world, ticket),
        askedAt: ticket.refundAskedAt,
        checkedInAt: ticket.checkedInAt,
        status: 'open',
        note: null,
      },
    ];
  });

on(
  'POST /v1/communities/{communityId}/events/{eventId}/tickets/{ticketId}/refund',
  ({ world, me, path, body }) => {
    const community = mayManage(world, me, path.communityId, 'orders.manage');
    const event = eventBy(community, path.eventId, me);
    const ticket = ticketBy(event, path.ticketId);
    mustBeOthers(community, me, ticket.personId);
    if (!text(500, 1)(body?.reason)) badEvent('reason');
    // A press that is repeated after a lost answer changes nothing.
    if (isLiveTicket(ticket)) {
      const hears = hearsOfMoney(world, ticket);
      endTicket(world, community, event, ticket, { reason: body.reason, by: me });
      if (!hears)
        tellGuests(world, event, [ticket], {
          type: 'event.ticket_ended',
          title: 'The hosts cancelled your ticket',
        });
    }
    return { ticketId: ticket.id };
  },
);

on('GET /v1/communities/{communityId}/events/{eventId}/refund-requests', ({ world, me, path }) => {
  const community = mayManage(world, me, path.communityId, 'orders.manage');
  const event = eventBy(community, path.eventId, me);
  const open = openRequests(world, community, event).toSorted((a, b) => a.askedAt.localeCompare(b.askedAt));
  return { requests: [...open, ...decidedOf(event)] };
});

on(
  'POST /v1/communities/{communityId}/events/{eventId}/refund-requests/{requestId}/decide',
  ({ world, me, path, body }) => {
    const community = mayManage(world, me, path.communityId, 'orders.manage');
    const event = eventBy(community, path.eventId, me);
    if (body?.outcome !== 'refund' && body?.outcome !== 'refuse') badEvent('outcome');
    if (!orNone(text(300))(body.note)) badEvent('note');
    const request =
      openRequests(world, community, event).find(({ id }) => id === path.requestId) ??
      refuse(409, 'refund.decided', 'This request is no longer open');
    const ticket = ticketBy(event, request.ticketId);
    mustBeOthers(community, me, ticket.personId);
    const grants = body.outcome === 'refund';
    const note = body.note || null;
    const hears = grants && !note && hearsOfMoney(world, ticket);
    if (grants) endTicket(world, community, event, ticket, { reason: note ?? 'Refund asked for', by: me });
    ticket.refundAskedAt = undefined;
    if (!hears)
      tellGuests(world, event, [ticket], {
        type: 'event.refund_decided',
        title: grants ? 'Your ticket is refunded' : refusalTo(event, ticket),
        note,
      });
    const decided: EventRefundRequest = {
      ...request,
      id: nextId(),
      status: grants ? 'refunded' : 'refused',
      note,
    };
    decidedOf(event).unshift(decided);
    return decided;
  },
);
