export const buy = {
  close: 'Close',
};
