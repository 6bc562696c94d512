export const groupMembers = {};
