export const convDiscover = {};
