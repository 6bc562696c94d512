export const composer = {
  message: 'Message',
  send: 'Send',
};
