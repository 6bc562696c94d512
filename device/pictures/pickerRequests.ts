import type { PickerRequest } from './openPicker';

export interface PendingPick extends PickerRequest {
  answer: (picked: Date | null) => void;
}

let pending: PendingPick | null = null;
const listeners = new Set<() => void>();

/** What a page is asked to pick now: it draws the window for it. */
export const pendingPick = () => pending;

export function setPendingPick(next: PendingPick | null) {
  pending = next;
  for (const listener of listeners) listener();
}

export function onPendingPick(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}
