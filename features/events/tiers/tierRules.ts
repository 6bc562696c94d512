import type { TicketTier } from '@/contract/event';
import { noSeatsLeft } from '@/core/format/seats';
import type { TileTone } from '@/kit/theme/tileTones';

type Priced = Pick<TicketTier, 'pricePaise' | 'pricePaiseNow'>;
type Stocked = Pick<TicketTier, 'state' | 'seatsLeft'>;

export const tierPrice = (tier: Priced) => tier.pricePaiseNow ?? tier.pricePaise;

export const hasPriceRange = (tiers: readonly Priced[]) => new Set(tiers.map(tierPrice)).size > 1;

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
