export const aiVideo = {};
