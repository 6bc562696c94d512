export const convMe = {};
