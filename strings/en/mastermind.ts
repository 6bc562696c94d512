export const mastermind = {};
