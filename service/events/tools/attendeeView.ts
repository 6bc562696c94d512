import type { EventAttendee } from '@/contract/event';
import { personIn } from '../../world/personIn';
import type { StoredCommunity } from '../../world/StoredCommunity';
import type { World } from '../../world/World';
import { ticketView } from '../eventView';
import { ticketOrders } from '../seats';
import type { StoredEvent, StoredTicket } from '../StoredEvent';

/** What has gone back of payments that still count. One that went back in full is no part of the price any more. */
export const backPaiseOf = (world: World, { id }: StoredTicket) =>
  ticketOrders(world, id)
    .filter((order) => order.status !== 'refunded')
    .reduce((sum, { refundedPaise }) => sum + refundedPaise, 0);

/** What has been paid and has not gone back. */
export function paidPaiseOf(world: World, ticket: StoredTicket) {
  const { status, instalments, pricePaise } = ticket;
  if (status !== 'confirmed') return 0;
  const parts = instalments.filter(({ paidAt }) => paidAt).map(({ amountPaise }) => amountPaise);
  const paid = instalments.length > 0 ? parts : [pricePaise];
  return paid.reduce((sum, paise) => sum + paise, 0) - backPaiseOf(world, ticket);
}

/** A ticket as the team sees it; none once it has ended. */
export function attendeeView(
  world: World,
  community: StoredCommunity,
  event: StoredEvent,
  stored: StoredTicket,
): EventAttendee | null {
  const { status, kitAddress } = stored;
  if (status === 'cancelled' || status === 'refunded') return null;
  const ticket = ticketView(event, stored);
  const { name, alias, avatarKey } = personIn(world, community, stored.personId);
  const isPaid = status === 'confirmed' && !ticket.nextDue;
  const latePaise = ticket.instalments.reduce((sum, part) => sum + (part.late ? part.amountPaise : 0), 0);
  return {
    ticketId: ticket.id,
    displayName: name,
    alias,
    avatarKey,
    tierName: ticket.tierName,
    seatNumber: ticket.seatNumber,
    status,
    paymentState: isPaid ? 'paid' : ticket.instalments.some(({ late }) => late) ? 'late' : 'due',
    paidPaise: paidPaiseOf(world, stored),
    nextPart: ticket.instalments.filter(({ paidAt }) => paidAt).length + 1,
    nextDuePaise: latePaise || (ticket.nextDue?.amountPaise ?? 0),
    nextDueAt: ticket.nextDue?.dueAt ?? null,
    checkedInAt: ticket.checkedInAt,
    code: ticket.code,
    waitlistPosition: ticket.waitlistPosition,
    kitAddressGiven: event.tiers.some(({ kit }) => kit) ? kitAddress !== null : undefined,
    kitNotIncluded: ticket.kitNotIncluded,
    kitAddress: kitAddress && { city: kitAddress.city, pincode: kitAddress.pincode },
  };
}
