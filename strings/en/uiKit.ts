export const uiKit = {};
