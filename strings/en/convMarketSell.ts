export const convMarketSell = {};
