export const convNiche = {};
