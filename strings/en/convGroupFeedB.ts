export const convGroupFeedB = {};
