/** "Sat 4 pm · Gate 2", of those parts that say something. */
export const dotted = (...parts: (string | false | null | undefined)[]) => parts.filter(Boolean).join(' · ');
