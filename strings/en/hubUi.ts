export const hubUi = {};
