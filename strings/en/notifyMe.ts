export const notifyMe = {};
