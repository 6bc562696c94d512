export const convMarket = {};
