import { seatHeldUntil } from '@/contract/agreed/waits';
import type { TicketTier } from '@/contract/event';
import { everySecond } from '../frame/everySecond';
import { asWritten, type Words } from '../frame/words';
import { hasPassed } from '../frame/indiaDays';
import { alsoHeld } from '../market/stock';
import { closeOrder } from '../money/closeOrder';
import { takesNoGuests, takesNoMoney } from '../money/stillPayable';
import { ordersOf } from '../money/storedOrders';
import { dayAndClock } from '../frame/timeWords';
import { notify } from '../people/notifications';
import { recordSale } from '../money/bought';
import { isLeaving } from '../signIn/enter';
import { isStaff, membershipOf, personBy } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';
import { waitingDates } from '../world/standStill';
import type { World } from '../world/World';
import { kitGoesBy, refundUntilOf, takeKits, tiersOf, unpaidKits, withoutPasses } from './eventView';
import { bookableUntil, holdsSeat, payableUntil, type StoredEvent, type StoredTicket } from './StoredEvent';
import { eventsOf, isClosed, isPlayed } from './storedEvents';

export const ticketOrders = (world: World, ticketId: string) =>
  ordersOf(world).filter(({ items }) => items.some(({ sold, ref }) => sold === 'ticket' && ref === ticketId));

/**
 * The deposit, then equal parts. None where the deposit covers the price: that is one payment. Who books late has
 * until the day of the deposit for the parts that are due by then.
 */
function planOf({ depositPaise, instalmentDueAts }: StoredEvent, pricePaise: number, payBy: string) {
  if (depositPaise === null || instalmentDueAts.length === 0 || pricePaise <= depositPaise) return [];
  const rest = pricePaise - depositPaise;
  const part = Math.floor(rest / instalmentDueAts.length);
  const open = { paidAt: null, late: false };
  return [
    { amountPaise: depositPaise, dueAt: payBy, ...open },
    ...instalmentDueAts.map((dueAt, at, all) => ({
      amountPaise: at === all.length - 1 ? rest - part * at : part,
      dueAt: dueAt > payBy ? dueAt : payBy,
      ...open,
    })),
  ];
}

/** No seat is held for longer than it can be paid: a ticket without a price for the class alone goes with its kit. */
function holdUntil(event: StoredEvent, ticket: StoredTicket, payBy: string) {
  const tier = event.tiers.find(({ id }) => id === ticket.tierId);
  const last = (tier?.classOnlyPricePaise === null && kitGoesBy(event, ticket)) || payableUntil(event);
  ticket.payBy = payBy < last ? payBy : last;
}

/** The first payment has a day to come, or half of the time that is left: then the next in line still has some. */
export function holdSeat(event: StoredEvent, ticket: StoredTicket) {
  ticket.status = 'pending';
  const heldUntil = seatHeldUntil(Date.now(), Date.parse(payableUntil(event)));
  holdUntil(event, ticket, ticket.payBy ?? new Date(heldUntil).toISOString());
  ticket.refundUntil = refundUntilOf(event, ticket);
  ticket.instalments = planOf(event, ticket.pricePaise, ticket.payBy!);
  takeKits(event);
}

/** Its first payment has not come in time. */
export const isLapsed = ({ status, payBy }: StoredTicket) => status === 'pending' && hasPassed(payBy);

export function confirmSeat(event: StoredEvent, ticket: StoredTicket) {
  ticket.status = 'confirmed';
  ticket.waitsFor = undefined;
  const { kind, tickets, tiers } = event;
  if (kind !== 'show') return;
  const taken = tickets.map((each) => (each !== ticket && holdsSeat(each) ? each.seatNumber : null));
  // A number that was given back comes first: a hall of sixty has no seat 61.
  const free = tiers.length > 1 ? [] : taken.map((_, at) => at + 1);
  ticket.seatNumber = [ticket.seatNumber, ...free].find((seat) => seat && !taken.includes(seat)) ?? null;
}

function seatNews(event: StoredEvent, ticket: StoredTicket): Words {
  const { title } = event;
  const { status, payBy } = ticket;
  if (status !== 'pending' || !payBy) return asWritten(title);
  const { en, hi } = dayAndClock(payBy);
  // The list of alerts leaves out what follows a dot between plain spaces.
  return { en: `${title}\u00A0· Pay by ${en}`, hi: `${title}\u00A0· ${hi} तक पेमेंट करें` };
}

/**
 * Until it is paid, a ticket is one without a kit once that has gone, and costs no more than for everybody else today.
 * It never gets dearer than was promised, unless it becomes another ticket.
 */
function renewTerms({ tiers }: StoredEvent, ticket: StoredTicket, tier: TicketTier) {
  const pricePaise = tier.pricePaiseNow ?? tier.pricePaise;
  const isOther = tier.id !== ticket.tierId;
  const kitHasGone = tier.kitClosed !== null && !ticket.kitNotIncluded;
  if (isOther || pricePaise < ticket.pricePaise)
    Object.assign(ticket, { tierId: tier.id, pricePaise, coupon: undefined });
  if (isOther || kitHasGone)
    ticket.kitNotIncluded = tiers.some(({ kit }) => kit) && !(tier.kit && !tier.kitClosed);
  if (ticket.kitNotIncluded) ticket.kitAddress = null;
}

function tellOfSeat(
  world: World,
  community: StoredCommunity,
  event: StoredEvent,
  ticket: StoredTicket,
  news: Words = 'A seat is free for you',
) {
  const isConfirmed = ticket.status === 'confirmed';
  notify(world, ticket.personId, {
    type: 'event.seat_free',
    title: isConfirmed ? 'You have a place' : news,
    body: seatNews(event, ticket),
    link: `/community/${community.id}/events/${isConfirmed ? `tickets/${ticket.id}` : event.id}`,
    communityId: community.id,
    until: isConfirmed ? null : ticket.payBy,
  });
}

/** Keeps the seat until it is paid; one that costs nothing is theirs. */
function giveSeat(world: World, community: StoredCommunity, event: StoredEvent, ticket: StoredTicket) {
  if (ticket.pricePaise > 0) holdSeat(event, ticket);
  else {
    confirmSeat(event, ticket);
    recordSale(community, event.productId ?? event.id, ticket.personId, null, true);
  }
  tellOfSeat(world, community, event, ticket);
}

const mayCome = (world: World, community: StoredCommunity, { personId }: StoredTicket) =>
  (isStaff(community, personId) || !!membershipOf(community, personId)) &&
  !isLeaving(personBy(world, personId));

/** Those who know an earlier day to pay than they have by now. */
const haveLonger = new WeakSet<StoredTicket>();

/** No seat is held for money that can't come in time, and no part of a price is due after the start. */
waitingDates.push((_world, community, moved) => {
  for (const event of eventsOf(community)) {
    const movedUpTo = (end: string, day: string) => (day < end ? [moved(day), end].toSorted()[0]! : day);
    for (const ticket of event.tickets)
      if (ticket.status === 'pending' && ticket.payBy) {
        const payBy = movedUpTo(bookableUntil(event), ticket.payBy);
        if (payBy !== ticket.payBy) haveLonger.add(ticket);
        ticket.payBy = payBy;
      }
    for (const part of event.tickets.flatMap(({ instalments }) => instalments))
      if (!part.paidAt) part.dueAt = movedUpTo(event.startsAt, part.dueAt);
  }
});

/** Once people can pay again, whoever has a seat that they have yet to pay for hears until when. */
function tellOfNewDay(world: World, community: StoredCommunity, event: StoredEvent, ticket: StoredTicket) {
  if (takesNoMoney(world, community) || !haveLonger.delete(ticket) || !mayCome(world, community, ticket))
    return;
  tellOfSeat(world, community, event, ticket, 'Your seat is still held for you');
}

/** In line, or only given another ticket than the one they wait for, or back in the community without a booking since. */
const isWaiting = ({ tickets }: StoredEvent, { id, status, waitsFor, comesBack, personId }: StoredTicket) =>
  status === 'waitlisted' ||
  (status === 'pending' && waitsFor !== undefined) ||
  (comesBack && tickets.findLast((ticket) => ticket.personId === personId)?.id === id);

/** What they wait on for if they don't take another ticket. */
export const wishOf = ({ tierId, pricePaise, coupon, kitAddress, kitNotIncluded }: StoredTicket) => ({
  tierId,
  pricePaise,
  coupon,
  kitAddress,
  kitNotIncluded,
});

/** Was given another ticket than they wait for, which may still come. */
const waitsOn = (event: StoredEvent, { waitsFor }: StoredTicket) =>
  tiersOf(event).some(({ id, state }) => id === waitsFor?.tierId && state !== 'ended');

/** Whoever gave no address wants no kit. */
const suits = ({ kitAddress }: StoredTicket, { kit, kitClosed }: TicketTier) =>
  !!kitAddress || !kit || !!kitClosed;

/** The line asks nobody which ticket they need, and a boy's bed is none for a girl: each kind is held for them once. */
const notOfferedYet = (event: StoredEvent, ticket: StoredTicket) =>
  ticket.offered &&
  withoutPasses(event, tiersOf(event), ticket).find(
    (tier) =>
      tier.state !== 'ended' && ![...ticket.offered!, ticket.tierId].includes(tier.id) && suits(ticket, tier),
  );

/** Gives up a seat that was not paid for. Nobody loses their place in line over another ticket than they wait for. */
export function dropSeat(world: World, event: StoredEvent, ticket: StoredTicket) {
  for (const order of ticketOrders(world, ticket.id)) closeOrder(world, order, 'abandoned');
  if (!waitsOn(event, ticket)) {
    const next = notOfferedYet(event, ticket);
    if (next) renewTerms(event, ticket, next);
    ticket.waitsFor = next && wishOf(ticket);
  }
  const unheld = { status: 'waitlisted', payBy: undefined, refundUntil: undefined, instalments: [] };
  Object.assign(ticket, ticket.waitsFor ? { ...ticket.waitsFor, ...unheld } : { status: 'cancelled' });
}

/** Gives seats that have become free to those who have waited longest. Another ticket than theirs is offered once. */
export function seatWaiting(world: World, community: StoredCommunity, event: StoredEvent) {
  if (event.status !== 'published' || isClosed(community, event)) return;
  for (const ticket of event.tickets.filter((each) => isWaiting(event, each))) {
    if (!mayCome(world, community, ticket)) continue;
    const tiers = tiersOf(event);
    const free = tiers.filter(
      ({ state, seatsLeft, pricePaise }) =>
        state !== 'not_started' &&
        seatsLeft !== 0 &&
        // A seat that cannot be paid for would be lost after a day.
        !takesNoGuests(world, community, pricePaise),
    );
    if (ticket.status === 'pending') {
      const hasBegun = ticketOrders(world, ticket.id).some(({ status }) => status === 'pending');
      const theirs = free.find(({ id, state }) => id === ticket.waitsFor?.tierId && state === 'on_sale');
      if (hasBegun || !theirs) continue;
      dropSeat(world, event, ticket);
    }
    const own = free.find(({ id }) => id === ticket.tierId);
    const other = withoutPasses(event, tiers, ticket).find(
      (each) => each.state === 'on_sale' && free.includes(each) && suits(ticket, each),
    );
    const tier = own ?? (ticket.comesBack || waitsOn(event, ticket) ? undefined : other);
    // Once somebody has paid for the one that they left to others, they hear of the next.
    if (!other && event.tickets.every(({ status }) => status !== 'pending')) ticket.waitsFor = undefined;
    if (!tier) continue;
    ticket.comesBack = undefined;
    ticket.waitsFor = own ? undefined : wishOf(ticket);
    ticket.offered = [...(ticket.offered ?? []), tier.id];
    renewTerms(event, ticket, tier);
    giveSeat(world, community, event, ticket);
  }
}

/**
 * A seat that is not paid yet follows its event. Money at an old price may be on its way, and counts; nobody pays for what
 * is free by now, or for a kit that has gone.
 */
function followPrice(world: World, community: StoredCommunity, event: StoredEvent, ticket: StoredTicket) {
  // The last kit may be the one that is held with this very seat.
  const others = { ...event, tickets: event.tickets.filter((each) => each !== ticket) };
  const tier = tiersOf(others).find(({ id }) => id === ticket.tierId);
  const { pricePaise, kitNotIncluded } = ticket;
  if (tier) renewTerms(event, ticket, tier);
  if (ticket.pricePaise === pricePaise && ticket.kitNotIncluded === kitNotIncluded) return;
  if (ticket.pricePaise === 0 || ticket.kitNotIncluded !== kitNotIncluded)
    for (const order of ticketOrders(world, ticket.id)) closeOrder(world, order, 'abandoned');
  if (ticket.pricePaise > 0) holdSeat(event, ticket);
  else giveSeat(world, community, event, ticket);
}

alsoHeld.push((world, shelf) =>
  world.communities
    .flatMap((community) => eventsOf(community))
    .filter(({ kit }) => kit === shelf)
    .reduce((sum, event) => sum + unpaidKits(event), 0),
);

everySecond((world) => {
  for (const community of world.communities)
    for (const event of eventsOf(community)) {
      for (const ticket of event.tickets.filter(({ status }) => status === 'pending')) {
        // The hosts may have set an earlier day since.
        if (ticket.payBy) holdUntil(event, ticket, ticket.payBy);
        if (isLapsed(ticket) || isPlayed(community, event)) dropSeat(world, event, ticket);
        else {
          followPrice(world, community, event, ticket);
          tellOfNewDay(world, community, event, ticket);
        }
      }
      // Also a sale that begins has seats, and who was out may be back.
      seatWaiting(world, community, event);
      takeKits(event);
    }
});
