export const newLookManage = {
  calendar: { today: 'today' },
};
