import { focusManager } from '@tanstack/react-query';
import { useConnection } from './connection';

/** A shorter absence with the socket up all the while misses nothing. */
export const SHORT_AWAY_MS = 60_000;

let lastAwayAt: number | undefined;
let downWhileAway = false;
let socketUp = false;

export function resetFocusGate() {
  lastAwayAt = undefined;
  downWhileAway = false;
  socketUp = false;
}

export function noteSocket(connected: boolean) {
  socketUp = connected;
  if (!connected && lastAwayAt !== undefined) downWhileAway = true;
}

export const focusNeedsRefetch = (at = Date.now()) =>
  lastAwayAt === undefined || downWhileAway || !socketUp || at - lastAwayAt >= SHORT_AWAY_MS;

export const refetchOnFocus = () => focusNeedsRefetch();

focusManager.subscribe((focused) => {
  if (focused) return;
  lastAwayAt = Date.now();
  downWhileAway = !socketUp;
});
useConnection.subscribe(({ connected }) => noteSocket(connected));
