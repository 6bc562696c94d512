export const consult = {};
