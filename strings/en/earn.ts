export const earn = {};
