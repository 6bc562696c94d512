export const authCalm = {
  or: 'or',
  next: 'Next',
  optional: 'Optional',
  comingSoon: 'Coming soon',
  topicsTitle: 'What are you into?',
  topicsAccent: 'into?',
  topicsLine: 'Pick a few. We show you communities to match.',
  topicsNeed: 'Pick at least one.',
  getStarted: 'Get started',
  haveAccount: 'I have an account',
};
