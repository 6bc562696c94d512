export const dayRing = {};
