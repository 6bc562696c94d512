export const convNotifs = {
  auth30: {
    titleSignUp: 'Sign up',
    actionSkip: 'Skip',
    emptyTitleKnowWhenIt: 'Know when it matters',
    emptyBodyRepliesFromCreators: 'Replies from creators, class reminders and refunds, as they happen.',
    mNoAdsOr: 'No ads, and nothing between {0} and {1}.',
    actionTurnOnNotifications: 'Turn on alerts',
    actionNotNow: 'Not now',
  },
};
