export const convTests = {};
