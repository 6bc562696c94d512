export const convNicheB = {};
