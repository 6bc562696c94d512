export const paywall = {};
