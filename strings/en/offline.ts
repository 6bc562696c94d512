export const offline = {
  cantReach: 'You’re offline',
  cantReachBody: 'This loads by itself when you’re back online.',
  couldntLoad: 'Couldn’t load this',
  couldntLoadBody: 'It’s not you. Try again in a moment.',
  couldntLoadMore: 'Couldn’t load more',
};
