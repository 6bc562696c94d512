export class StalledError extends Error {
  override readonly name = 'StalledError';

  constructor() {
    super('stalled');
  }
}

const CHECK_MS = 1000;

/** Gives work up that shows no sign of life for so long. Each `touch` is one. */
export function withStall<T>(work: Promise<T>, windowMs: number) {
  const every = Math.min(CHECK_MS, windowMs);
  let last = Date.now();
  let checked = last;
  let timer: ReturnType<typeof setInterval>;
  const stalled = new Promise<never>((_, reject) => {
    timer = setInterval(() => {
      const now = Date.now();
      // While the phone slept, nobody could report.
      if (now - checked > windowMs + every) last = now;
      if (now - last > windowMs) reject(new StalledError());
      checked = now;
    }, every);
  });
  return {
    promise: Promise.race([work, stalled]).finally(() => clearInterval(timer)),
    touch: () => (last = Date.now()),
  };
}
