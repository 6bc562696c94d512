import type { TicketTier } from '@/contract/event';
import { shortUntil } from '@/core/format/inIndia';
import { rupees } from '@/core/format/rupees';
import { noSeatsLeft } from '@/core/format/seats';
import { shortDate } from '@/core/format/shortDate';
import type { Strings } from '@/strings/Strings';

import { hasPriceRange, tierPrice } from './tierRules';

type Texts = Pick<Strings, 'events' | 'eventsMore'>;

const line = (...parts: (string | null)[]) => parts.filter(Boolean).join(' · ');

/** For a price above 0: callers have their own word for free. */
export function eventPrice(
  { fromPricePaise, tiers = [] }: { fromPricePaise: number; tiers?: readonly TicketTier[] },
  { events }: Pick<Strings, 'events'>,
) {
  const amount = rupees(fromPricePaise);
  return hasPriceRange(tiers) ? events.tiers.from(amount) : amount;
}

export const tierPriceWords = (tier: TicketTier, { events }: Pick<Strings, 'events'>) =>
  tierPrice(tier) > 0 ? rupees(tierPrice(tier)) : events.tiers.free;

function goneWords(tier: TicketTier, { events, eventsMore }: Texts) {
  const { kit, kitClosed, state } = tier;
  if (kit && kitClosed && state !== 'on_sale') return eventsMore.kitClosedNoSale(kitClosed);
  return state === 'sold_out' || (state === 'on_sale' && noSeatsLeft(tier)) ? events.tiers.soldOut : null;
}

function kitWord({ kit, kitClosed }: TicketTier, { eventsMore }: Texts) {
  if (!kit) return null;
  return kitClosed ? eventsMore.kitNotIncluded : eventsMore.kitIncluded;
}

const leftWords = ({ seats, seatsLeft }: TicketTier, { events }: Texts) =>
  seats && seatsLeft !== null ? events.tiers.left(seatsLeft) : null;

/** How a tier stands, where its description is drawn apart. */
export function tierLine(tier: TicketTier, strings: Texts) {
  const words = strings.events.tiers;
  const { state, salesStartAt, salesEndAt } = tier;
  const gone = goneWords(tier, strings);
  if (gone) return gone;
  if (state === 'not_started')
    return salesStartAt ? words.opens(shortDate(salesStartAt)) : words.state.not_started;
  if (state === 'ended') return words.ended;
  return line(
    kitWord(tier, strings),
    leftWords(tier, strings),
    salesEndAt && words.closes(shortUntil(salesEndAt)),
  );
}

/** The line under a tier's name, with its description in it. */
export const tierMeta = (tier: TicketTier, strings: Texts) =>
  goneWords(tier, strings) ??
  line(kitWord(tier, strings), tier.description?.trim() ? tier.description : leftWords(tier, strings));
