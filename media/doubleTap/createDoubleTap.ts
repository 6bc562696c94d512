export const DOUBLE_TAP_MS = 260;

interface Handlers {
  onSingle?: () => void;
  onDouble: () => void;
}

export interface Clock<Handle = ReturnType<typeof setTimeout>> {
  now: () => number;
  later: (action: () => void, ms: number) => Handle;
  cancel: (handle: Handle) => void;
}

const systemClock: Clock = {
  now: () => Date.now(),
  later: (action, ms) => setTimeout(action, ms),
  cancel: (handle) => clearTimeout(handle),
};

/** Tells one tap from two: a single one acts once no second can follow. */
export function createDoubleTap<Handle = ReturnType<typeof setTimeout>>(
  { onSingle, onDouble }: Handlers,
  windowMs = DOUBLE_TAP_MS,
  clock = systemClock as unknown as Clock<Handle>,
) {
  let first: number | null = null;
  let single: { handle: Handle } | null = null;
  const dispose = () => {
    if (single) clock.cancel(single.handle);
    single = null;
  };
  const tap = () => {
    const now = clock.now();
    dispose();
    if (first !== null && now - first < windowMs) {
      first = null;
      onDouble();
      return;
    }
    first = now;
    if (!onSingle) return;
    const act = () => {
      single = null;
      onSingle();
    };
    single = { handle: clock.later(act, windowMs) };
  };
  return { tap, dispose };
}
