export const newLookManage = {};
