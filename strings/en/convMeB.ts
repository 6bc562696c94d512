export const convMeB = {};
