export const p17Selling = {};
