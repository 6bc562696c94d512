import { lateFamily } from './lateFamily';

const dated = lateFamily(() => import('../kinds/dated/bodies'));
const classes = lateFamily(() => import('../kinds/classes/bodies'));
const experts = lateFamily(() => import('../kinds/experts/bodies'));
const files = lateFamily(() => import('../kinds/files/bodies'));
const goods = lateFamily(() => import('../kinds/goods/bodies'));
const guides = lateFamily(() => import('../kinds/guides/bodies'));
const plans = lateFamily(() => import('../kinds/plans/bodies'));
const posts = lateFamily(() => import('../kinds/posts/bodies'));
const practice = lateFamily(() => import('../kinds/practice/bodies'));
const giveaways = lateFamily(() => import('../kinds/giveaways/bodies'));
const links = lateFamily(() => import('../kinds/links/bodies'));
const picks = lateFamily(() => import('../kinds/picks/bodies'));
const polls = lateFamily(() => import('../polls/bodies'));

/** Every kind of card, and the family that brings its body when the first such card is drawn. */
export const HUB_BODIES = {
  call: dated,
  retreat: dated,
  trip: dated,
  group: links,
  channel: links,
  link: links,
  job: links,
  paidChat: links,
  askFirst: links,
  pick: picks,
  poll: polls,
  giveaway: giveaways,
  giveawayResult: giveaways,
  camp: classes,
  cohort: classes,
  kidsClass: classes,
  kitClass: classes,
  liveClass: classes,
  masterclass: classes,
  mastermind: classes,
  speakingSession: classes,
  workshop: classes,
  coaching: experts,
  consult: experts,
  consultingCall: experts,
  expertQa: experts,
  mockInterview: experts,
  profile: experts,
  report: experts,
  codeKit: files,
  notesPdf: files,
  pattern: files,
  printable: files,
  sheetMusic: files,
  template: files,
  activityKit: goods,
  foodProduct: goods,
  tracker: goods,
  guidedAudio: guides,
  lookbook: guides,
  mapGuide: guides,
  dietPlan: plans,
  program: plans,
  routine: plans,
  trainingPlan: plans,
  horoscope: posts,
  itinerary: posts,
  marketNote: posts,
  recipe: posts,
  streamAlert: posts,
  wordOfDay: posts,
  answerReview: practice,
  checkin: practice,
  dailyQuiz: practice,
  mockTest: practice,
  practiceTask: practice,
  projectTask: practice,
  videoAnalysis: practice,
  voiceTask: practice,
};

export type HubCardKind = keyof typeof HUB_BODIES;

export const hasHubBody = (kind: string): kind is HubCardKind => Object.hasOwn(HUB_BODIES, kind);
