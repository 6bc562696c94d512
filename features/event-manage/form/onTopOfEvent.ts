import type { Event } from '@/contract/event';
import { changedFields, onTopOf } from '@/core/writes/onTopOf';

import { type EventValues, movedTo, valuesOf } from './eventValues';

/** Nothing was set yet, or it is on the phone of whoever set it. */
export const waitsForPrice = ({ status, pricePaise, priceWaits }: Event) =>
  status === 'draft' && (pricePaise === 0 || priceWaits);

/** What the form changed since it was `filled`, on the event as it stands now. */
export function onTopOfEvent(now: Event, filled: EventValues, typed: EventValues): EventValues {
  const stands = valuesOf(now, null);
  const values = onTopOf(stands, { opened: filled, typed });
  const { starts, ends, tiers } = changedFields({ opened: filled, typed });
  // A longer evening stays a longer evening when a colleague has moved it to another day.
  if (ends !== undefined && starts === undefined) Object.assign(values, movedTo(stands.starts, typed));
  if (tiers) values.free = typed.free;
  if (!waitsForPrice(now)) return values;
  const { free, deposit, depositAmount, instalments } = typed;
  return { ...values, tiers: typed.tiers, free, deposit, depositAmount, instalments };
}
