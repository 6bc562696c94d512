export const convWork = {};
