/** How often a person may still try, when the refusal says so. */
export function triesLeftOf(refusal: unknown): number | null {
  const left = (refusal as { triesLeft?: unknown } | null | undefined)?.triesLeft;
  return typeof left === 'number' ? left : null;
}
