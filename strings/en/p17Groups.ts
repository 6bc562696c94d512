export const p17Groups = {};
