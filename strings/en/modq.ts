export const modq = {};
