export const reels = {};
