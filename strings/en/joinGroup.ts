export const joinGroup = {};
