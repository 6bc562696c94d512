export const shareTextNL = {};
