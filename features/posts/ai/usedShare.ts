/** How full the bar of an allowance is: an allowance of nothing is used up. */
export const usedShare = (used: number, allowance: number) =>
  allowance === 0 ? 1 : Math.min(1, used / allowance);
