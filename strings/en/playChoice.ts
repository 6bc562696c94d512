export const playChoice = {};
