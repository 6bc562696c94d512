export const hubV7A = {};
