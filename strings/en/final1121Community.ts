export const final1121Community = {};
