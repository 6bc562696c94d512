export const convNotifs = {
  auth30: {
    titleSignUp: 'Sign up',
    actionSkip: 'Skip',
    emptyTitleKnowWhenIt: 'Know when it matters',
    emptyBodyRepliesFromCreators: 'Replies from creators, class reminders and refunds, as they happen.',
    mNoAdsOr: 'No ads, and nothing between {0} and {1}.',
    actionTurnOnNotifications: 'Turn on alerts',
    actionNotNow: 'Not now',
    whatYouGet: 'What you’d get',
    nightFrom: '10 pm',
    nightUntil: '7 am',
    sampleReply: {
      who: 'Meera Joshi',
      text: 'Meera replied to you',
      meta: 'Yes, bring your own shoes',
      time: '9:12 am',
    },
    sampleTrip: { text: 'Your trek starts tomorrow', meta: 'Meet at the gate at 5:30 am', time: '6:00 pm' },
    sampleRefund: { text: '₹499 is back with you', meta: 'Refund for a cancelled class', time: '11:40 am' },
  },
};
