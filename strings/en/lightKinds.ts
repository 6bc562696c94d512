export const lightKinds = {};
