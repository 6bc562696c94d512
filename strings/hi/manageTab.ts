import { sellForm } from './manageTab/sellForm';
import { grouped } from '../grouped';
import type { manageTab as en } from '../en/manageTab';
import { calendar, calendarWeek } from './manageTab/calendar';
import { createSheet } from './manageTab/createSheet';
import { draftsBuy } from './manageTab/draftsBuy';
import { groupPick, intake, memberPhotos, reelIdeas, subscriber } from './manageTab/places';
import type { HindiOf } from '../HindiOf';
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

export const manageTab: HindiOf<typeof en> = {
  sellForm,
  shop,
  title: 'मैनेज',
  allTools: 'सभी टूल',
  count: {
    membersCount: (members, waiting) =>
      `${grouped(members)} सदस्य${waiting ? ` · ${waiting} को जोड़ना है` : ''}`,
    heldWaiting: (count) => `${count} पोस्ट आपके इंतज़ार में`,
    plansPaying: (plan, paying) => `${plan} · ${paying} पैसे देते हैं`,
  },
  calendar,
  calendarWeek,
  creatorAlerts: { source: { money: 'पैसे', numbers: 'आपके आँकड़े', verification: 'वेरिफ़िकेशन' } },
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
  wide: { ins: { now: 'अभी', earned: 'इस हफ़्ते की कमाई' }, money: wideMoney },
  post: { locale },
  createComm: { langSoon },
  allClear,
};
