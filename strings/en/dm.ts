export const dm = {};
