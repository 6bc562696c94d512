export const p17Members = {};
