import { lazy, Suspense, useSyncExternalStore } from 'react';

import { onPendingPick, pendingPick } from '@/device/pickerRequests';

// Most visits pick no date: the calendar comes with the first one that does.
const PickerDialog = lazy(() =>
  import('./PickerDialog').then((module) => ({ default: module.PickerDialog })),
);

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
  return pick ? (
    <Suspense fallback={null}>
      <PickerDialog key={keyOf(pick)} pick={pick} />
    </Suspense>
  ) : null;
}
