export const referrals = {
  share: 'Share',
};
