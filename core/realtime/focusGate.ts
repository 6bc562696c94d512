import { focusManager } from '@tanstack/react-query';

/** Someone who comes back within this time has missed nothing, as long as live events kept coming. */
export const SHORT_AWAY_MS = 60_000;

const gate = { lastAwayAt: null as number | null, downWhileAway: false, socketUp: false };

focusManager.subscribe((focused) => {
  if (focused) return;
  gate.lastAwayAt = Date.now();
  gate.downWhileAway = !gate.socketUp;
});

/** Hears of every change of the live connection before anything else does. */
export function noteSocket(connected: boolean) {
  gate.socketUp = connected;
  if (!connected && gate.lastAwayAt !== null) gate.downWhileAway = true;
}

/** Whether what is on screen may have changed while the app was away. */
export const focusNeedsRefetch = (now = Date.now()) =>
  gate.lastAwayAt === null || gate.downWhileAway || !gate.socketUp || now - gate.lastAwayAt >= SHORT_AWAY_MS;

/** The query client's rule for reads when the app comes back. */
export const refetchOnFocus = () => focusNeedsRefetch();

export function resetFocusGate() {
  Object.assign(gate, { lastAwayAt: null, downWhileAway: false, socketUp: false });
}
