/**
 * Explains a paused community in fixed texts, worded differently for its creator, its members and
 * somebody who tries to buy something.
 */
export const suspended = {
  title: 'This community is paused',
  error: 'zelmora has paused this community. Nothing new can be posted or bought here for now.',
  creatorBody: 'zelmora has paused it while we check a report. Members can read, but nobody can post or buy.',
  memberBody: 'zelmora has paused it for now. You can still read everything; nobody can post or buy.',
  noBuy: 'Nothing can be bought here while the community is paused. You have not been charged.',
};
