export const authCalm = {};
