export const qa1 = {};
