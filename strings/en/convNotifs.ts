export const convNotifs = {};
