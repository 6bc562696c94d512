export const simpleB = {};
