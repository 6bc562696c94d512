import { heldJson } from '@/features/selling/heldPrices';

import { publishEvent, readEvent } from '../eventCalls';
import { createEventSaver } from './createEventSaver';
import { type HeldPrices, valuesOf } from './eventValues';
import { waitsForPrice } from './onTopOfEvent';

const quiet = { onStored: () => undefined, onAttached: () => undefined };

export async function publishHeldEvent(communityId: string, id: string) {
  const [event, held] = [await readEvent(communityId, id), await heldJson<HeldPrices>('event', id)];
  if (!waitsForPrice(event) || !held) return null;
  const save = createEventSaver(communityId, event, quiet);
  await save({ mode: 'publish', values: valuesOf(event, held), picks: [], holdsPrice: false });
  return (await publishEvent(communityId, id)).title;
}
