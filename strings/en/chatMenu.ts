export const chatMenu = {};
