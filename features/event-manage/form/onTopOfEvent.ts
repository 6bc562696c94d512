import type { Event } from '@/contract/event';
import { changedFields, onTopOf } from '@/core/writes/onTopOf';

import type { TierDraft } from '../tiers/tierDrafts';
import { type EventValues, movedTo, valuesOf } from './eventValues';

/** Nothing was set yet, or it is on the phone of whoever set it. */
export const waitsForPrice = ({ status, pricePaise, priceWaits }: Event) =>
  status === 'draft' && (pricePaise === 0 || priceWaits);

/** New tickets have no id in their form. Sent once, they are known by their names, also when the answer was lost. */
function withIds({ tiers, ...values }: EventValues, sent: readonly TierDraft[]): EventValues {
  const left = [...sent];
  const known = tiers.map((tier) => {
    const at = tier.id ? -1 : left.findIndex(({ name }) => name === tier.name.trim());
    return at < 0 ? tier : { ...tier, id: left.splice(at, 1)[0]!.id };
  });
  return { ...values, tiers: known };
}

/** What the form changed since it was filled, on the event as it stands now. */
export function onTopOfEvent(now: Event, before: EventValues, form: EventValues): EventValues {
  const stands = valuesOf(now, null);
  const sent = stands.tiers.filter(({ id }) => !before.tiers.some((tier) => tier.id === id));
  const [filled, typed] = [withIds(before, sent), withIds(form, sent)];
  const values = onTopOf(stands, { opened: filled, typed });
  const { starts, ends, tiers } = changedFields({ opened: filled, typed });
  // A longer evening stays a longer evening when a colleague has moved it to another day.
  if (ends !== undefined && starts === undefined) Object.assign(values, movedTo(stands.starts, typed));
  if (tiers) values.free = typed.free;
  if (!waitsForPrice(now)) return values;
  const { free, deposit, depositAmount, instalments } = typed;
  return { ...values, tiers: typed.tiers, free, deposit, depositAmount, instalments };
}
