interface Pieces {
  /** How many there were when they were counted. */
  seen: number;
  typed: number;
  now: number;
}

/** What is left to sell of what was typed: pieces go on selling until it is saved. */
export const leftOf = ({ seen, typed, now }: Pieces) =>
  // Nobody typed it, or an earlier try has arrived.
  typed === seen || typed === now ? now : Math.max(0, typed - Math.max(0, seen - now));
