export const creatorProfile = {};
