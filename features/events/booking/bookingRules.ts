import type { Event, TicketTier } from '@/contract/event';

import { isSoldOut, noSeatsLeft } from '@/core/format/seats';
import { salesClosed } from '../states/salesClosed';
import { buyable, defaultTier, tierPrice } from '../tiers/tierRules';

export const tierSoldOut = (tier: TicketTier) =>
  tier.state === 'sold_out' || (tier.state === 'on_sale' && noSeatsLeft(tier));

/** Who comes late to an online event still gets in. */
export const bookableUntil = ({ kind, startsAt, endsAt }: Event) =>
  Date.parse((kind === 'online' && endsAt) || startsAt);

/** Whether, and how, an event can be booked now. */
export function conditionsOf(event: Event, now: number) {
  const { tiers } = event;
  const hasTiers = tiers.length > 0;
  const isAhead = event.status === 'published' && !event.archived && bookableUntil(event) > now;
  return {
    isAhead,
    open: isAhead && !salesClosed(event),
    soldOut: isSoldOut(event) || (hasTiers && tiers.every(tierSoldOut)),
    noneOnSale: hasTiers && !tiers.some(buyable),
    hasTiers,
  };
}

/** Beside paid tickets a free one is not for everybody: there people choose first. */
export function firstTier(tiers: readonly TicketTier[]) {
  const prices = tiers.filter(buyable).map(tierPrice);
  return prices.includes(0) && prices.some((price) => price > 0) ? null : defaultTier(tiers);
}

export const kitExpected = ({ kitIncluded, tiers }: Event, tierId?: string) =>
  kitIncluded && tiers.some(({ id, kit, kitClosed }) => (!tierId || id === tierId) && kit && !kitClosed);

/** The deposit, where something is left to pay later. */
export const depositFor = ({ depositPaise, instalmentDueAts }: Event, toPayPaise: number) =>
  depositPaise !== null && instalmentDueAts.length > 0 && toPayPaise > depositPaise ? depositPaise : null;
