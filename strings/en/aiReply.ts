export const aiReply = {};
