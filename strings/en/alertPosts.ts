export const alertPosts = {
  closeNow: 'Close now',
  closeNowMeta: 'It stays in the chat as closed',
  closeTitle: 'Close this alert?',
  closeBody: 'Members see that it’s over. You can’t open it again.',
  notNow: 'Not now',
  addResult: 'Add the result',
  addResultMeta: 'Tell members how it ended',
};
