export const newLookMe = {};
