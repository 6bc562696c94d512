export const niche = {};
