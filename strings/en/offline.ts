/**
 * Messages for a failed load. Being offline, an error and a missing right are kept apart because
 * each calls for a different next step.
 */
export const offline = {
  cantReach: 'You’re offline',
  cantReachBody: 'This loads by itself when you’re back online.',
  couldntLoad: 'Couldn’t load this',
  couldntLoadBody: 'It’s not you. Try again in a moment.',
  noRight: 'Your role doesn’t include this',
  noRightBody: 'Ask the creator if you need it.',
  couldntLoadMore: 'Couldn’t load more',
};
