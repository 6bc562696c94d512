export const creatorMenu = {};
