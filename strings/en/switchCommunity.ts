export const switchCommunity = {};
