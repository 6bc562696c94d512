import { createSheet } from './manageTab/createSheet';
import { draftsBuy } from './manageTab/draftsBuy';
import { groupPick, intake, linkPage, memberPhotos, reelIdeas, subscriber } from './manageTab/places';
import { ins } from './manageTab/ins';
import { myPlan } from './manageTab/myPlan';
import { planState } from './manageTab/planState';
import { shop } from './manageTab/shop';

export const manageTab = {
  shop,
  title: 'Manage',
  allTools: 'All tools',
  createSheet,
  draftsBuy,
  groupPick,
  held: { member: { pill: 'Being checked' } },
  ins,
  intake,
  linkPage,
  memberPhotos,
  post: { locale: 'en-IN' },
  reelIdeas,
  subscriber,
  myPlan,
  planState,
};
