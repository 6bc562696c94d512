export const gateNL = {};
