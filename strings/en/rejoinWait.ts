export const rejoinWait = {};
