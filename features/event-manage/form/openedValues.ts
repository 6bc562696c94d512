import type { Event } from '@/contract/event';

import { isFreeTier, type TierDraft } from '../tiers/tierDrafts';
import { type EventValues, type HeldPrices, valuesOf } from './eventValues';
import { waitsForPrice } from './onTopOfEvent';

/** What the form of a stored event begins with. `held` are the prices that wait on this phone. */
export function openedValues(
  event: Event,
  held: HeldPrices | 'unreadable' | null,
  freeName: string,
): EventValues {
  const waits = waitsForPrice(event);
  if (waits && held && held !== 'unreadable') return valuesOf(event, held);
  const values = valuesOf(event, null);
  if (!waits || (!held && !event.priceWaits)) return values;
  // The price is missing, on another phone or unreadable. Taken for free, it would give the seats away: the form asks.
  // The ticket of a free event has a name of its own: there only the seats are missing.
  const asks = (tier: TierDraft) => isFreeTier(tier) && tier.name !== freeName;
  const tiers = values.tiers.map((tier) => (asks(tier) ? { ...tier, price: '' } : tier));
  return { ...values, free: tiers.every(isFreeTier), tiers };
}
