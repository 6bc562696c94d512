export const hubV7CA = {};
