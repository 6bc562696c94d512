export const convCreatorGrowth = {};
