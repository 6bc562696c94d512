export const final1121Manage = {};
