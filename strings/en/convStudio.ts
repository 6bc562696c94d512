export const convStudio = {};
