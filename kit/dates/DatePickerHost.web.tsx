import { useSyncExternalStore } from 'react';

import { lazyPart } from '@/core/boot/lazyPart';
import { onPendingPick, pendingPick } from '@/device/pictures/pickerRequests';

// Most visits pick no date: the calendar comes with the first one that does.
const PickerDialog = lazyPart(async () => (await import('./PickerDialog')).PickerDialog);

const keys = new WeakMap<object, number>();
let count = 0;
function keyOf(pick: object) {
  const key = keys.get(pick) ?? ++count;
  keys.set(pick, key);
  return key;
}

/** Draws the window for a day or a time when one is asked for. */
export function DatePickerHost() {
  const pick = useSyncExternalStore(onPendingPick, pendingPick, pendingPick);
  return pick ? <PickerDialog key={keyOf(pick)} pick={pick} /> : null;
}
