import { indiaDate } from '@/contract/agreed/indiaDates';
import { LINK_EARLY_MS } from '@/contract/agreed/waits';
import type { Event, KitClosed, OwnTicket, TicketTier } from '@/contract/event';
import type { AnswerOf } from '../frame/AnswerOf';
import { type Both, say } from '../frame/words';
import { DAY_MS, endOfDay, hasCome, hasPassed, later } from '../frame/indiaDays';
import { isStaff } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import { hasEnded, holdsSeat, isLiveTicket, type StoredEvent, type StoredTicket } from './StoredEvent';
import { isPlayed, liveOfEvent, watchesFree } from './storedEvents';

const leftOf = (seats: number | null, taken: number) => (seats ? Math.max(0, seats - taken) : null);

const kitsAreSent = ({ kitShipBy }: StoredEvent) => kitShipBy !== null && kitShipBy < indiaDate();

/** What has gone comes back to no shelf. */
export const takesKit = (event: StoredEvent, ticket: StoredTicket) =>
  comesWithKit(event, ticket) && !ticket.kitSentBy;

const kitsNeeded = (event: StoredEvent) =>
  event.tickets.filter((ticket) => holdsSeat(ticket) && takesKit(event, ticket)).length;

/** A kit leaves the shop's shelf with its seat, and comes back with it until the kits are sent. */
export function takeKits(event: StoredEvent, needed = kitsNeeded(event)) {
  const { kit, kitsTaken = 0 } = event;
  if (!kit || kit.stock === null || kitsAreSent(event) || hasEnded(event)) return;
  const more = Math.min(needed - kitsTaken, Math.max(0, kit.stock));
  kit.stock -= more;
  event.kitsTaken = kitsTaken + more;
}

/** Those kits that are off the shelf for seats which nobody has paid for yet. */
export function unpaidKits(event: StoredEvent) {
  const isPaid = ({ status }: StoredTicket) => status === 'confirmed';
  const paid = event.tickets.filter((ticket) => isPaid(ticket) && takesKit(event, ticket)).length;
  return Math.max(0, Math.min(event.kitsTaken ?? 0, kitsNeeded(event)) - paid);
}

/** Nobody pays the price with the kit for a ticket without one. */
export const needsKit = ({
  kit,
  pricePaise,
  classOnlyPricePaise,
}: Pick<TicketTier, 'kit' | 'pricePaise' | 'classOnlyPricePaise'>) =>
  kit && pricePaise > 0 && classOnlyPricePaise === null;

export function tiersOf(event: StoredEvent): TicketTier[] {
  const seated = event.tickets.filter(holdsSeat);
  const { kit, kitsTaken = 0 } = event;
  const isSent = kitsAreSent(event);
  const stock = kit?.stock ?? null;
  const kitsLeft = isSent ? 0 : stock === null ? null : Math.max(0, stock + kitsTaken - kitsNeeded(event));
  return event.tiers.map((tier, position) => {
    const sold = seated.filter(({ tierId }) => tierId === tier.id).length;
    const limits = [
      leftOf(event.seats, seated.length),
      leftOf(tier.seats, sold),
      // Once they have gone, a ticket with a price for the class alone goes on without one.
      needsKit(tier) || (tier.kit && kitsLeft) ? kitsLeft : null,
    ].filter((left) => left !== null);
    const seatsLeft = limits.length > 0 ? Math.min(...limits) : null;
    const isOver =
      event.status === 'cancelled' ||
      hasEnded(event) ||
      hasPassed(tier.salesEndAt) ||
      (needsKit(tier) && isSent);
    const waits = tier.salesStartAt !== null && !hasCome(tier.salesStartAt);
    const state = isOver ? 'ended' : seatsLeft === 0 ? 'sold_out' : waits ? 'not_started' : 'on_sale';
    // A guest who leaves a full hall leaves a kit, too: one can wait for both.
    const gone: KitClosed | null = isSent ? 'ship_by' : kitsLeft === 0 && seatsLeft !== 0 ? 'sold_out' : null;
    const closed = tier.kit ? gone : null;
    const pricePaiseNow = (closed ? tier.classOnlyPricePaise : null) ?? tier.pricePaiseNow;
    return { ...tier, position, sold, seatsLeft, state, pricePaiseNow, kitClosed: closed };
  });
}

/** Kits that may be on their way stay so: a new day is for those of others. */
export function keepSentKits(event: StoredEvent, before: StoredEvent) {
  if (!kitsAreSent(before) || kitsAreSent(event)) return;
  for (const ticket of event.tickets) {
    const goesBy = kitGoesBy(before, ticket);
    // A day before its booking was a slip: no kit has gone by then.
    if (ticket.status === 'confirmed' && goesBy && ticket.createdAt < goesBy)
      ticket.kitSentBy ??= before.kitShipBy!;
  }
  event.kitsTaken = Math.min(event.kitsTaken ?? 0, kitsNeeded(event));
}

export const comesWithKit = ({ tiers }: StoredEvent, { kitNotIncluded, tierId }: StoredTicket) =>
  !kitNotIncluded && tiers.some(({ id, kit }) => kit && id === tierId);

/** From the next day on its kit may be on the way: then the hosts decide. */
export function kitGoesBy(event: StoredEvent, ticket?: StoredTicket) {
  const shipBy = ticket?.kitSentBy ?? event.kitShipBy;
  return ticket && shipBy && comesWithKit(event, ticket)
    ? new Date(`${shipBy}T23:59:00+05:30`).toISOString()
    : null;
}

/** Its guest can put the address right until it may be on its way. */
export function kitOf(event: StoredEvent, ticket: StoredTicket) {
  const { status, kitAddress: address } = ticket;
  const isAhead = status === 'confirmed' && event.status === 'published' && !hasEnded(event);
  return address && isAhead && comesWithKit(event, ticket)
    ? { address, until: kitGoesBy(event, ticket) ?? event.startsAt }
    : undefined;
}

/** Until when a ticket can be cancelled for free: as promised at its booking, or longer, but not once it has begun. */
export function refundUntilOf(event: StoredEvent, ticket?: StoredTicket) {
  const { startsAt, cancellationDays } = event;
  const lastDay = later(startsAt, -cancellationDays * DAY_MS);
  const today = [lastDay, kitGoesBy(event, ticket) ?? lastDay].toSorted()[0]!;
  const promised = ticket?.refundUntil ?? today;
  return [startsAt, promised > today ? promised : today].toSorted()[0]!;
}

/** It is no longer what was paid for: whoever doesn't want it so has until the end of the third day from now to say so. */
export function giveDaysToCancel(event: StoredEvent, ticket: StoredTicket) {
  const thirdDay = endOfDay(3);
  const until = [thirdDay, kitGoesBy(event, ticket) ?? thirdDay].toSorted()[0]!;
  if (!ticket.refundUntil || ticket.refundUntil < until) ticket.refundUntil = until;
}

/** While cancelling is free, nobody has to wait for the hosts: a refund that was asked for counts once it no longer is. */
export const waitsForRefund = (event: StoredEvent, ticket: StoredTicket) =>
  ticket.refundAskedAt !== undefined && !isFreeToCancel(event, ticket);

export const isFreeToCancel = (event: StoredEvent, ticket: StoredTicket) =>
  event.status === 'cancelled' || !hasPassed(refundUntilOf(event, ticket));

/** How a ticket stands; `ownTicketView` has the words for its owner. */
export function ticketView(event: StoredEvent, ticket: StoredTicket) {
  const {
    personId: _personId,
    kitAddress: _kitAddress,
    kitSentBy: _kitSentBy,
    rating: _rating,
    ratedAt: _ratedAt,
    coupon: _coupon,
    refundUntil: _refundUntil,
    recordingDays: _recordingDays,
    waitsFor: _waitsFor,
    offered: _offered,
    comesBack: _comesBack,
    payBy,
    ...own
  } = ticket;
  const instalments = ticket.instalments.map((part) => ({
    ...part,
    late: !part.paidAt && hasCome(part.dueAt),
  }));
  const whole = { amountPaise: ticket.pricePaise, dueAt: payBy ?? event.startsAt };
  const part = holdsSeat(ticket) ? instalments.find(({ paidAt }) => !paidAt) : undefined;
  const due = part ?? (ticket.status === 'pending' ? whole : undefined);
  const place = event.tickets.filter(({ status }) => status === 'waitlisted').indexOf(ticket);
  return {
    ...own,
    tierName: event.tiers.find(({ id }) => id === ticket.tierId)?.name ?? '',
    instalments,
    nextDue: due ? { amountPaise: due.amountPaise, dueAt: due.dueAt } : null,
    waitlistPosition: place < 0 ? null : place + 1,
  };
}

const partName = (at: number): Both =>
  at === 0 ? { en: 'Deposit', hi: 'एडवांस' } : { en: `Part ${at + 1}`, hi: `किस्त ${at + 1}` };

export function ownTicketView(
  event: StoredEvent,
  ticket: StoredTicket,
  { locale }: Pick<Person, 'locale'>,
): AnswerOf<StoredTicket, OwnTicket> {
  const view = ticketView(event, ticket);
  const instalments = view.instalments.map((part, at) => ({ ...part, label: say(partName(at), locale) }));
  return { ...view, instalments };
}

/**
 * At a show, on a trip or at a camp, and where parents stay, a free ticket beside paid ones is for students, companions or
 * parents: nobody gets one who has not picked it. Nor does anybody, anywhere, who waits for a paid one: it may be a child's.
 */
export function withoutPasses(
  event: Pick<StoredEvent, 'kind' | 'parentMustStay'>,
  tiers: TicketTier[],
  waiting?: StoredTicket,
) {
  const hasPasses = ['show', 'trip', 'camp'].includes(event.kind) || event.parentMustStay;
  const paid = tiers.filter(({ pricePaise }) => pricePaise > 0);
  return (hasPasses || waiting?.pricePaise) && paid.length > 0 ? paid : tiers;
}

export const priceOf = (tier: TicketTier) => tier.pricePaiseNow ?? tier.pricePaise;
export const hasKit = (tier: TicketTier) => tier.kit && !tier.kitClosed;

/**
 * Who waits names no ticket, only an address for a kit, and later pays for the one that is offered: most want what most
 * have, not a child's or one that is free for a few.
 */
export function usualTier(tiers: TicketTier[], wantsKit: boolean) {
  const usual = tiers.toSorted((a, b) => b.sold - a.sold || priceOf(a) - priceOf(b));
  return usual.find((tier) => hasKit(tier) === wantsKit) ?? usual[0];
}

/** What a ticket costs now, or will once there are any. Of a full event, what those who wait will be asked for. */
export function ticketPrices(tiers: TicketTier[]) {
  const onSale = tiers.filter(({ state }) => state === 'on_sale');
  const toCome = tiers.filter(({ state }) => state !== 'ended');
  const isFull = toCome.every(({ state }) => state === 'sold_out');
  const offered = isFull ? [false, true].flatMap((wantsKit) => usualTier(toCome, wantsKit) ?? []) : toCome;
  const priced = [onSale, offered].find(({ length }) => length > 0) ?? tiers;
  return priced.length > 0 ? priced.map(priceOf) : [0];
}

export function pricesOf(tiers: TicketTier[]) {
  const fromPricePaise = Math.min(...ticketPrices(tiers));
  return {
    pricePaise: Math.max(0, ...tiers.map(({ pricePaise }) => pricePaise)),
    fromPricePaise,
    currentPricePaise: fromPricePaise,
    earlyBirdActive: tiers.some(({ state, earlyBird }) => state === 'on_sale' && earlyBird),
  };
}

function meetingAppOf(url: string | null): Event['meetingApp'] {
  const host = URL.parse(url ?? '')?.hostname ?? '';
  if (host === 'meet.google.com') return 'google_meet';
  return host === 'zoom.us' || host.endsWith('.zoom.us') ? 'zoom' : null;
}

/** Tickets have limits of their own. Whoever can't change them sees the seats that can be had, of those that there are. */
function seatsFor(isTeam: boolean, { seats }: StoredEvent, tiers: TicketTier[], taken: number) {
  const free = leftOf(seats, taken);
  const open = tiers.filter(({ state }) => state !== 'ended');
  if (isTeam || free === null || open.length === 0) return { seats, seatsLeft: free };
  const seatsLeft = Math.min(
    free,
    open.reduce((sum, tier) => sum + (tier.seatsLeft ?? free), 0),
  );
  return { seats: Math.min(seats!, taken + seatsLeft), seatsLeft };
}

/** An event as one person sees it: the links only with a ticket, the takings only for the team. */
export function eventView(
  community: StoredCommunity,
  event: StoredEvent,
  reader: Pick<Person, 'id' | 'locale'>,
): AnswerOf<StoredEvent, Event> {
  const { tickets, recordingAddedAt, kit: _kit, kitsTaken: _kitsTaken, ...own } = event;
  const all = tiersOf(event);
  const tiers = isPlayed(community, event) ? all.map((tier) => ({ ...tier, state: 'ended' as const })) : all;
  const seated = tickets.filter(holdsSeat);
  const mine = tickets.findLast((ticket) => ticket.personId === reader.id && isLiveTicket(ticket));
  // Whoever waits for one ticket can book another that is on sale, as everybody can.
  const buysAnew =
    mine?.status === 'waitlisted' && withoutPasses(event, tiers).some(({ state }) => state === 'on_sale');
  const isTeam = isStaff(community, reader.id);
  const { seats, seatsLeft } = seatsFor(isTeam, event, tiers, seated.length);
  const isIn = mine?.status === 'confirmed';
  const { recordingUrl, seatsLeftBelow } = event;
  const mayWatch = isIn || watchesFree(community, event, reader.id);
  const days = Math.max(event.recordingDays ?? Infinity, (!isTeam && mine?.recordingDays) || 0);
  const recordingDays = days === Infinity ? null : days;
  const watchableFrom = recordingAddedAt && recordingAddedAt > event.endsAt ? recordingAddedAt : event.endsAt;
  const recordingUntil =
    recordingUrl && recordingDays ? endOfDay(recordingDays, Date.parse(watchableFrom)) : null;
  const recordingExpired = hasCome(recordingUntil);
  const isFewEnough = seatsLeftBelow === null || (seatsLeft ?? Infinity) <= seatsLeftBelow;
  return {
    ...own,
    ...pricesOf(withoutPasses(event, tiers)),
    status: event.status === 'published' && hasEnded(event) ? 'completed' : event.status,
    tiers,
    seats,
    seatsLeft,
    showSeatsLeft: event.seatsLeftShown && isFewEnough,
    waitlistCount: tickets.filter(({ status }) => status === 'waitlisted').length,
    ...(isTeam && {
      refundRequests: seated.filter((each) => each.refundAskedAt && each.personId !== reader.id).length,
    }),
    refundUntil: refundUntilOf(event, mine),
    kitIncluded: tiers.some(({ kit }) => kit),
    kitClosed: tiers.find(({ kit }) => kit)?.kitClosed ?? null,
    meetingUrl: isTeam || (isIn && hasCome(later(event.startsAt, -LINK_EARLY_MS))) ? event.meetingUrl : null,
    hasMeetingLink: event.meetingUrl !== null,
    meetingApp: meetingAppOf(event.meetingUrl),
    callSessionId: liveOfEvent(community, event, reader.id)?.id ?? null,
    recordingUrl: isTeam || (mayWatch && !recordingExpired) ? recordingUrl : null,
    hasRecording: recordingUrl !== null,
    recordingDays,
    recordingUntil,
    recordingExpired,
    bookedThisWeek: seated.filter(({ createdAt }) => !hasCome(later(createdAt, 7 * DAY_MS))).length,
    bookedPaise: isTeam ? seated.reduce((sum, { pricePaise }) => sum + pricePaise, 0) : 0,
    canRate: isIn && event.status !== 'cancelled' && hasEnded(event),
    myRating: mine?.rating ?? null,
    myTicket: mine && !buysAnew ? ownTicketView(event, mine, reader) : null,
  };
}
