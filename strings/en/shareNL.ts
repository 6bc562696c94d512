export const shareNL = {};
