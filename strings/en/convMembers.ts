export const convMembers = {};
