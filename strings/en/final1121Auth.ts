export const final1121Auth = {};
