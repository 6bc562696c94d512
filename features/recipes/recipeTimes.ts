export type TimeBand = 'u15';

const LESS_THAN: Record<TimeBand, number> = { u15: 15 };

/** Nobody knows how long a recipe without a time takes. */
export const fitsTime = (band: TimeBand, minutes: number | null) =>
  minutes !== null && minutes < LESS_THAN[band];

/** The quickest first; those without a time come last. */
export const byTime = <Recipe extends { minutes: number | null }>(recipes: readonly Recipe[]) =>
  recipes.toSorted((a, b) => (a.minutes ?? 1e9) - (b.minutes ?? 1e9));
