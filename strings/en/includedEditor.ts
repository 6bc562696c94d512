export const includedEditor = {};
