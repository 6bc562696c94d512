/**
 * Covers a home page that could not refresh and one that explains a paused community. Both spread
 * bar, so a change to the title or search label there reaches the two screens.
 */
const bar = { titleHome: 'Home', labelSearch: 'Search' };

export const convHome = {
  home21: {
    ...bar,
    labelNotifications: 'Alerts',
    divCouldnTRefresh: 'Couldn’t refresh',
    actionTryAgain: 'Try again',
    noteNewPostsCounts: 'New posts and their counts come in when you’re back online.',
  },
  home24: {
    ...bar,
    noteTitleSuspended: 'What “paused” means',
    noteMeansZelmoraPaused:
      'zelmora has paused this community for now. Nobody can post or pay there until it’s back.',
  },
};
