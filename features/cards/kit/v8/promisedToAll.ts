import type { Event, TicketTier } from '@/contract/event';

type Promises = Pick<Event, 'kitIncluded' | 'kitClosed' | 'kitShipBy' | 'cancellationDays'> & {
  tiers: Pick<TicketTier, 'kit' | 'state'>[];
};

/** An event whose card promises no more than every ticket on sale keeps: those with a kit end their free days earlier. */
export function promisedToAll<E extends Promises>(event: E): E {
  const { tiers, kitIncluded, kitClosed, kitShipBy, cancellationDays } = event;
  const onSale = tiers.filter(({ state }) => state === 'on_sale');
  const allHaveKit = (onSale.length > 0 ? onSale : tiers).every(({ kit }) => kit);
  return {
    ...event,
    kitIncluded: kitIncluded && !kitClosed && allHaveKit,
    cancellationDays: kitIncluded && kitShipBy ? 0 : cancellationDays,
  };
}
