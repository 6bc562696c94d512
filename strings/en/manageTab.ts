import { createSheet } from './manageTab/createSheet';
import { groupPick, intake, linkPage, memberPhotos, reelIdeas, subscriber } from './manageTab/places';

export const manageTab = {
  title: 'Manage',
  allTools: 'All tools',
  createSheet,
  groupPick,
  held: { member: { pill: 'Being checked' } },
  intake,
  linkPage,
  memberPhotos,
  post: { locale: 'en-IN' },
  reelIdeas,
  subscriber,
};
