export const polishR = {};
