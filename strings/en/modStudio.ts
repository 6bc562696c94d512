export const modStudio = {};
