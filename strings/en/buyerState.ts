export const buyerState = {};
