export const nicheA = {};
