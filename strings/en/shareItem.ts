export const shareItem = {};
