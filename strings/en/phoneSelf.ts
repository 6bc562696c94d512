export const phoneSelf = {};
