export const convChatsB = {};
