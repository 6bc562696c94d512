export const buyMto12 = {
  titleMyOrders: 'Made for you',
  subCustomOrders: 'Made to order · {0}',
  chipAll: 'All',
  chipNeedsYou: 'Needs you',
  chipInProgress: 'In progress',
  chipDone: 'Done',
  sectionWhatTheWords: 'What the words mean',
  mNeedsYou: 'Needs you: {0} waits for your answer. In progress: {1} is at work, and you have nothing to do.',
};
