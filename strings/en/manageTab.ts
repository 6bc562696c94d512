export const manageTab = {};
