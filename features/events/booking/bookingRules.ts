import { seatHeldUntil } from '@/contract/agreed/waits';
import type { Event, TicketTier } from '@/contract/event';
import { isSoldOut, noSeatsLeft } from '@/core/format/seats';
import { salesClosed } from '../states/salesClosed';
import { buyable, defaultTier, tierPrice } from '../tiers/tierRules';

export const tierSoldOut = (tier: TicketTier) =>
  tier.state === 'sold_out' || (tier.state === 'on_sale' && noSeatsLeft(tier));

/** Who comes late to an online event still gets in. */
export const bookableUntil = ({ kind, startsAt, endsAt }: Event) =>
  Date.parse((kind === 'online' && endsAt) || startsAt);

export const hasSeat = ({ myTicket }: Pick<Event, 'myTicket'>) =>
  myTicket?.status === 'confirmed' || myTicket?.status === 'pending';

/**
 * What a member agrees to. A refund whose day has passed is not promised, and who books late pays the parts whose date has
 * by the day of the first one. A seat keeps the terms that it was booked on; `tier` is the ticket that is picked. Once its
 * kit may be on the way, the hosts decide.
 */
export function termsOf(event: Event, now: number, tier?: TicketTier | null) {
  const { depositPaise, myTicket, kitShipBy } = event;
  if (myTicket && hasSeat(event) && (!tier || tier.id === myTicket.tierId)) {
    const [deposit, ...later] = myTicket.instalments;
    const instalmentDueAts = later.map(({ dueAt }) => dueAt);
    const { refundUntil } = event;
    return { refundUntil, depositPaise: deposit?.amountPaise ?? null, instalmentDueAts };
  }
  const kitGoesBy =
    tier?.kit && !tier.kitClosed && kitShipBy ? new Date(`${kitShipBy}T23:59:00+05:30`).toISOString() : null;
  const refundUntil =
    event.refundUntil && kitGoesBy && kitGoesBy < event.refundUntil ? kitGoesBy : event.refundUntil;
  const payBy = seatHeldUntil(now, bookableUntil(event));
  const dueAts = event.instalmentDueAts.map((dueAt) => Math.max(Date.parse(dueAt), payBy));
  return {
    refundUntil: refundUntil && Date.parse(refundUntil) > now ? refundUntil : null,
    depositPaise,
    instalmentDueAts: dueAts.map((dueAt) => new Date(dueAt).toISOString()),
  };
}

/** Whether, and how, an event can be booked now. */
export function conditionsOf(event: Event, now: number) {
  const { tiers } = event;
  const hasTiers = tiers.length > 0;
  const toCome = tiers.filter(({ state }) => state !== 'ended');
  const isAhead = event.status === 'published' && !event.archived && bookableUntil(event) > now;
  return {
    isAhead,
    open: isAhead && !salesClosed(event),
    soldOut: isSoldOut(event) || (toCome.length > 0 && toCome.every(tierSoldOut)),
    noneOnSale: hasTiers && !tiers.some(buyable),
    hasTiers,
  };
}

/** Beside paid tickets a free one is not for everybody: there people choose first. */
export function firstTier(tiers: readonly TicketTier[]) {
  const first = defaultTier(tiers);
  const isBesidePaid = tiers.some((tier) => tierPrice(tier) > 0 && (buyable(tier) || tierSoldOut(tier)));
  return first && tierPrice(first) === 0 && isBesidePaid ? null : first;
}

export const kitExpected = ({ kitIncluded, tiers }: Event, tierId?: string) =>
  kitIncluded && tiers.some(({ id, kit, kitClosed }) => (!tierId || id === tierId) && kit && !kitClosed);

/** In line for a ticket with the kit, or for one without it: whether there is an address says which. */
export const mayWaitWithoutKit = (event: Event, now: number) =>
  !event.myTicket &&
  conditionsOf(event, now).soldOut &&
  event.tiers.some((tier) => !tier.kit && tierSoldOut(tier));

/** The deposit, where something is left to pay later. */
export const depositFor = ({ depositPaise, instalmentDueAts }: Event, toPayPaise: number) =>
  depositPaise !== null && instalmentDueAts.length > 0 && toPayPaise > depositPaise ? depositPaise : null;
