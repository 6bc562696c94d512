export const aiWriters = {};
