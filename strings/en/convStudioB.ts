export const convStudioB = {};
