export const modHome = {};
