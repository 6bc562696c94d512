export const convConsult = {};
