import type { Event, TicketTier } from '@/contract/event';
import type { TileTone } from '@/kit/theme/tileTones';

type Priced = Pick<TicketTier, 'pricePaise' | 'pricePaiseNow'>;
type Stocked = Pick<TicketTier, 'state' | 'seatsLeft'>;
type Seated = Pick<Event, 'seats' | 'seatsLeft' | 'showSeatsLeft'>;

export const tierPrice = (tier: Priced) => tier.pricePaiseNow ?? tier.pricePaise;

export const hasPriceRange = (tiers: readonly Priced[]) => new Set(tiers.map(tierPrice)).size > 1;

/** Never true without a limit. */
export const noSeatsLeft = ({ seatsLeft }: Pick<TicketTier, 'seatsLeft'>) =>
  seatsLeft !== null && seatsLeft <= 0;

export const buyable = (tier: Stocked) => tier.state === 'on_sale' && !noSeatsLeft(tier);

/** The cheapest that can be bought; of equals, the one listed first. */
export const defaultTier = <Tier extends Priced & Stocked>(tiers: readonly Tier[]) =>
  tiers
    .filter(buyable)
    .reduce<Tier | null>((best, tier) => (best && tierPrice(best) <= tierPrice(tier) ? best : tier), null);

export const kitLeftOut = ({ kit, kitClosed }: Pick<TicketTier, 'kit' | 'kitClosed'>) =>
  kit && kitClosed !== null;

const TONES: TileTone[] = ['blue', 'teal', 'violet', 'orange'];

export const tierTone = (index: number) => TONES[index % TONES.length]!;

/** The share of seats that are taken. */
export const filled = ({ seats, seatsLeft }: Seated) =>
  seats ? Math.min(1, Math.max(0, (seats - (seatsLeft ?? seats)) / seats)) : 0;

export const isSoldOut = (event: Seated) => Boolean(event.seats) && noSeatsLeft(event);

export const seatsLeftShown = (event?: Pick<Event, 'showSeatsLeft'> | null) => event?.showSeatsLeft !== false;

/** The count for seat words and bars; null where there is no limit, or the creator keeps it back. */
export const seatsLeftToShow = (event: Seated) =>
  event.seats && seatsLeftShown(event) ? event.seatsLeft : null;
