export const hubV7CB = {};
