export const convChats = {};
