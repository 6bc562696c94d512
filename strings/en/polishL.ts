export const polishL = {};
