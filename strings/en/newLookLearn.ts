export const newLookLearn = {};
