export const formsEvents = {};
