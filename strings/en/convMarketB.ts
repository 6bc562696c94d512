export const convMarketB = {};
