const { CLOCK } = process.env;

/** How much later it is for a journey than for everybody else: `CLOCK="2026-12-31 23:40"` names a time in India. */
export const laterMs = CLOCK ? Date.parse(`${CLOCK.replace(' ', 'T')}+05:30`) - Date.now() : 0;

/** Puts the clock of this process or page forward. It is sent to pages, and so uses nothing but what it is given. */
export function putForward(ms: number) {
  const { now } = Date;
  const later = () => now() + ms;
  globalThis.Date = new Proxy(Date, {
    construct: (Real, given, made) => Reflect.construct(Real, given.length ? given : [later()], made),
    apply: () => new Date().toString(),
    // A test may set a time of its own.
    get: (Real, name) => (name === 'now' && Real.now === now ? later : Reflect.get(Real, name)),
  });
}
