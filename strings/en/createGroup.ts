export const createGroup = {};
