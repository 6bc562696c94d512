export const chatOrder = {
  unread: 'New messages',
};
