export const final1121Home = {};
