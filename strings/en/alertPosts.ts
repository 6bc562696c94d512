export const alertPosts = {};
