export const convGroupFeed = {};
