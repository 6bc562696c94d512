/**
 * Sums up a series' tests before purchase; with none to come or over, it only matters whether some
 * are open.
 */
export const unlocksSub = (open: number, toCome: number, over: number) => {
  if (toCome + over === 0) return open > 0 ? 'They open as soon as you pay.' : 'No tests in it yet.';
  // A count of 0 becomes false and is filtered out: 2, 0 and 1 give "2 open now, 1 over (for
  // practice)".
  const parts = [
    open > 0 && `${open} open now`,
    toCome > 0 && `${toCome} to come`,
    over > 0 && `${over} over (for practice)`,
  ];
  return parts.filter(Boolean).join(', ');
};
