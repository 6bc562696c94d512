export const convModeration = {};
