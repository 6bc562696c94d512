export const p17Settings = {};
