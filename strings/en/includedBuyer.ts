export const includedBuyer = {};
