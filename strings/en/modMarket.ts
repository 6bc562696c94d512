export const modMarket = {};
