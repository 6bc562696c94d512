export const hubMastermind = {};
