export const chatMedia = {};
