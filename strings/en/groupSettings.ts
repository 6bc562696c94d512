export const groupSettings = {};
