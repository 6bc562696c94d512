export const homeChats = {};
