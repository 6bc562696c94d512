export const qaMisc = {};
