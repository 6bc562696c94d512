export const prefs = {};
