export const moderation = {
  appeal: 'Ask for another look',
};
