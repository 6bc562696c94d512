export const linkPage = {};
