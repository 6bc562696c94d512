export const aiA0 = {};
