/** "Sat 4 pm · Gate 2", of those parts that say something. */
export const dotted = (...parts: (string | false | null | undefined)[]) => parts.filter(Boolean).join(' · ');

/** A sentence that other facts follow behind a dot: without its full stop. */
export const unstopped = (sentence: string | null | undefined) =>
  sentence?.trim().replace(/([^.])[.।]$/, '$1') ?? null;
