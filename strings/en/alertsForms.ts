export const alertsForms = {};
