export const chatOrder = {};
