export const createCommunity = {};
