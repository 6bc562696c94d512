export const convEventsManage = {};
