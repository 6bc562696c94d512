/*
 * Publishes a draft, first saving the price held on this phone if the draft still waits for one.
 * The caller gets the title, or null when the event is no draft or waits without a held price.
 */
import { heldJson } from '@/features/selling/heldPrices';
import { publishLater } from '@/features/selling/publishLater';

import { publishEvent, readEvent } from '../eventCalls';
import { createEventSaver } from './createEventSaver';
import { type HeldPrices, valuesOf } from './eventValues';
import { waitsForPrice } from './onTopOfEvent';

const quiet = { onStored: () => undefined, onAttached: () => undefined };

export async function publishHeldEvent(communityId: string, id: string) {
  const [event, held] = [await readEvent(communityId, id), await heldJson<HeldPrices>('event', id)];
  if (event.status !== 'draft') return null;
  if (waitsForPrice(event)) {
    if (!held) return null;
    const save = createEventSaver(communityId, event, quiet);
    // valuesOf leaves the seats empty for a waiting draft with 1 seat. Here the stored number
    // counts: 1 goes out as '1'.
    const values = { ...valuesOf(event, held), seats: String(event.seats || '') };
    await save({ mode: 'publish', values, picks: [], holdsPrice: false });
    // The price is there now. Should the next answer get lost, a later visit goes on from here.
    await publishLater({ kind: 'event', id, communityId });
  }
  return (await publishEvent(communityId, id)).title;
}
