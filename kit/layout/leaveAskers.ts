/** Gets the pending leave; true when it takes it over, to ask the person first. */
type LeaveAsker = (leave: () => void) => boolean;

const askers: LeaveAsker[] = [];

/** For a screen with unsaved work. Gives the function that takes the asker away. */
export function registerLeaveAsker(asker: LeaveAsker) {
  askers.push(asker);
  return () => {
    const at = askers.lastIndexOf(asker);
    if (at >= 0) askers.splice(at, 1);
  };
}

let unsaved = 0;
const listeners = new Set<() => void>();

function count(by: number) {
  unsaved += by;
  for (const listener of listeners) listener();
}

/** A screen has words that are not saved yet. Gives the function that takes that back. */
export function markUnsaved() {
  count(1);
  return () => count(-1);
}

export const isUnsaved = () => unsaved > 0;

export function onUnsaved(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Leaves, unless an asker, the newest first, takes over. */
export function leaveUnlessAsked(leave: () => void) {
  if (!askers.toReversed().some((asker) => asker(leave))) leave();
}
