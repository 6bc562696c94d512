export const suspended = {};
