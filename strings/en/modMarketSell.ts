/** What a creator's own styles say of themselves. */
export const modMarketSell = {
  pausedMeta: (days: number) => (days === 1 ? 'Paused · ready in 1 day' : `Paused · ready in ${days} days`),
};
