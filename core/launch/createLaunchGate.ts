/** From the first paint until optional work may begin by itself. */
export const LAUNCH_IDLE_MS = 3000;

interface LaunchEnvironment {
  painted: Promise<unknown>;
  setTimeout: (callback: () => void, ms: number) => unknown;
  whenIdle: (callback: () => void) => void;
}

/** Holds optional work back until the launch is over: a while after the first paint, or after a first touch. */
export function createLaunchGate(environment: LaunchEnvironment, idleMs = LAUNCH_IDLE_MS) {
  let state: 'closed' | 'settling' | 'open' = 'closed';
  let waiters: (() => void)[] = [];

  const open = () => {
    state = 'open';
    const called = waiters;
    waiters = [];
    for (const waiter of called) {
      try {
        waiter();
      } catch {
        // The others run all the same.
      }
    }
  };
  const settle = () => {
    if (state !== 'closed') return;
    state = 'settling';
    environment.whenIdle(open);
  };
  const onOpen = (callback: () => void) => {
    if (state === 'open') callback();
    else waiters.push(callback);
  };
  void environment.painted.then(() => environment.setTimeout(settle, idleMs));

  return {
    isOpen: () => state === 'open',
    /** The person has begun to use the app: it need not wait any longer. */
    touched: settle,
    onOpen,
    whenOpen: () => new Promise<void>(onOpen),
  };
}
