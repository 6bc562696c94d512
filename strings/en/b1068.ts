export const b1068 = {};
