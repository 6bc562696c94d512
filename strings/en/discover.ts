export const discover = {
  title: 'Search communities and creators',
  dismiss: 'Hide this',
  joined: 'You’re in',
  pending: 'Request sent. We tell you when you’re let in.',
};
