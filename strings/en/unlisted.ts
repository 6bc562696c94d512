export const unlisted = {};
