export const polishL = {
  notNow: 'Not now',
  on: 'On',
  comingSoon: 'Coming soon',
};
