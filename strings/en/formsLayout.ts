export const formsLayout = {};
