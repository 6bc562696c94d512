export const nicheB = {};
