import { sellForm } from './manageTab/sellForm';
import { grouped } from '../grouped';
import { calendar, calendarWeek } from './manageTab/calendar';
import { createSheet } from './manageTab/createSheet';
import { draftsBuy } from './manageTab/draftsBuy';
import { groupPick, intake, memberPhotos, reelIdeas, subscriber } from './manageTab/places';
import { linkPage } from './manageTab/linkPage';
import { ins } from './manageTab/ins';
import { plans, renewals, subscribers } from './manageTab/memberPlans';
import { mediaKit } from './manageTab/mediaKit';
import { myPage } from './manageTab/myPageCard';
import { myPlan } from './manageTab/myPlan';
import { orderMoney } from './manageTab/orderMoney';
import { payout } from './manageTab/payout';
import { planGroups } from './manageTab/planGroups';
import { planState } from './manageTab/planState';
import { shop } from './manageTab/shop';
import { wideMoney } from './manageTab/wideMoney';
import { verify } from './manageTab/verify';
import { locale } from './manageTab/locale';
import { langSoon } from './manageTab/langSoon';
import { allClear } from './manageTab/allClear';

export const manageTab = {
  sellForm,
  shop,
  title: 'Manage',
  allTools: 'All tools',
  count: {
    /** Members, and who waits to join. */
    membersCount: (members: number, waiting: number) =>
      `${grouped(members)} ${members === 1 ? 'member' : 'members'}${waiting ? ` · ${waiting} to let in` : ''}`,
    heldWaiting: (count: number) => (count === 1 ? '1 post waits for you' : `${count} posts wait for you`),
    plansPaying: (plan: string, paying: number) => `${plan} · ${paying} paying`,
  },
  calendar,
  calendarWeek,
  creatorAlerts: { source: { money: 'Money', numbers: 'Your numbers', verification: 'Verification' } },
  createSheet,
  draftsBuy,
  groupPick,
  ins,
  intake,
  linkPage: { ...linkPage, myPage },
  mediaKit,
  memberPhotos,
  reelIdeas,
  subscriber,
  myPlan,
  orderMoney,
  payout,
  planGroups,
  plans,
  renewals,
  subscribers,
  planState,
  verify,
  wide: { ins: { now: 'Now', earned: 'Earned this week' }, money: wideMoney },
  post: { locale },
  createComm: { langSoon },
  allClear,
};
