export const canSell = {};
