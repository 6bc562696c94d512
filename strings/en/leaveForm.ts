export const leaveForm = {};
