export const redirectNL = {};
