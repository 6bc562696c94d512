export const gammaChat = {};
