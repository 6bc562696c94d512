export const final1121WhatsOn = {};
