export const modq = {
  title: 'Moderation',
};
