export const hubLinks = {
  viewProfile: 'View profile',
};
