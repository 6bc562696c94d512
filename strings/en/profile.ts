export const profile = {
  pictureStalled: 'The photo got stuck on its way. Check your internet and try again.',
};
