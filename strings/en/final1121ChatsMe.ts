export const final1121ChatsMe = {};
