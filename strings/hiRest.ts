import { aiA0 } from './hi/aiA0';
import { aiReply } from './hi/aiReply';
import { aiWriters } from './hi/aiWriters';
import { alertPosts } from './hi/alertPosts';
import { alertsForms } from './hi/alertsForms';
import { b1068 } from './hi/b1068';
import { batches } from './hi/batches';
import { buy } from './hi/buy';
import { buyerState } from './hi/buyerState';
import { canSell } from './hi/canSell';
import { chat } from './hi/chat';
import { chatMedia } from './hi/chatMedia';
import { chatMenu } from './hi/chatMenu';
import { chatOrder } from './hi/chatOrder';
import { checkout } from './hi/checkout';
import { commerce } from './hi/commerce';
import { community } from './hi/community';
import { composer } from './hi/composer';
import { consult } from './hi/consult';
import { convCommBuy } from './hi/convCommBuy';
import { convDiscover } from './hi/convDiscover';
import { convGroupFeed } from './hi/convGroupFeed';
import { convGroupFeedB } from './hi/convGroupFeedB';
import { convNotifs } from './hi/convNotifs';
import { courses } from './hi/courses';
import { createCommunity } from './hi/createCommunity';
import { creatorProfile } from './hi/creatorProfile';
import { credentials } from './hi/credentials';
import { details } from './hi/details';
import { dm } from './hi/dm';
import { drafts } from './hi/drafts';
import { events } from './hi/events';
import { eventsMore } from './hi/eventsMore';
import { feed } from './hi/feed';
import { final1121Manage } from './hi/final1121Manage';
import { forms } from './hi/forms';
import { formsEvents } from './hi/formsEvents';
import { formsLayout } from './hi/formsLayout';
import { gammaChat } from './hi/gammaChat';
import { group } from './hi/group';
import { groupChat } from './hi/groupChat';
import { groupSettings } from './hi/groupSettings';
import { growth } from './hi/growth';
import { includedBuyer } from './hi/includedBuyer';
import { includedEditor } from './hi/includedEditor';
import { intake } from './hi/intake';
import { kitRowsB } from './hi/kitRowsB';
import { leaveForm } from './hi/leaveForm';
import { lightKinds } from './hi/lightKinds';
import { linkPage } from './hi/linkPage';
import { manageTab } from './hi/manageTab';
import { market } from './hi/market';
import { me } from './hi/me';
import { moderation } from './hi/moderation';
import { modq } from './hi/modq';
import { myCommunities } from './hi/myCommunities';
import { niche } from './hi/niche';
import { nicheA } from './hi/nicheA';
import { nicheB } from './hi/nicheB';
import { nicheExamples } from './hi/nicheExamples';
import { offers } from './hi/offers';
import { p17Members } from './hi/p17Members';
import { p17Selling } from './hi/p17Selling';
import { p17Settings } from './hi/p17Settings';
import { pasteLink } from './hi/pasteLink';
import { paywall } from './hi/paywall';
import { playChoice } from './hi/playChoice';
import { polishL } from './hi/polishL';
import { postActs } from './hi/postActs';
import { programs } from './hi/programs';
import { qa1 } from './hi/qa1';
import { qaMisc } from './hi/qaMisc';
import { reels } from './hi/reels';
import { rejoinWait } from './hi/rejoinWait';
import { shareKit } from './hi/shareKit';
import { shareNL } from './hi/shareNL';
import { shareTextNL } from './hi/shareTextNL';
import { simpleB } from './hi/simpleB';
import { states } from './hi/states';
import { studio } from './hi/studio';
import { suspended } from './hi/suspended';
import { tests } from './hi/tests';
import { unlisted } from './hi/unlisted';
import { work } from './hi/work';

/** The Hindi texts of everything beyond the opening screens. */
export const hiRest = {
  about: {},
  aiA0,
  aiReply,
  aiVideo: {},
  aiWriters,
  alertPosts,
  alerts: {},
  alertsForms,
  authoring: {},
  automations: {},
  b1068,
  batches,
  blocks: {},
  buy,
  buyerState,
  canSell,
  chat,
  chatMedia,
  chatMenu,
  chatOrder,
  checkout,
  commerce,
  community,
  composer,
  consult,
  convChatsB: {},
  convCommBuy,
  convConsult: {},
  convCourses: {},
  convCreatorGrowth: {},
  convDiscover,
  convEvents: {},
  convEventsManage: {},
  convGroupFeed,
  convGroupFeedB,
  convMarket: {},
  convMarketB: {},
  convMarketSell: {},
  convMe: {},
  convMeB: {},
  convMembers: {},
  convModeration: {},
  convMoney: {},
  convMoneyB: {},
  convNiche: {},
  convNicheB: {},
  convNotifs,
  convStudio: {},
  convStudioB: {},
  convTests: {},
  convTodayCards: {},
  convWork: {},
  courses,
  createCommunity,
  createGroup: {},
  creatorMenu: {},
  creatorProfile,
  credentials,
  credits: {},
  details,
  dm,
  drafts,
  earnings: {},
  events,
  eventsMore,
  feed,
  final1121Community: {},
  final1121Manage,
  final1121WhatsOn: {},
  forms,
  formsEvents,
  formsLayout,
  gammaChat,
  group,
  groupChat,
  groupMembers: {},
  groupSettings,
  growth,
  help: {},
  hub: {},
  hubLinks: {},
  hubLive: {},
  hubMastermind: {},
  hubUi: {},
  importer: {},
  inbox: {},
  includedBuyer,
  includedEditor,
  insights: {},
  intake,
  integrations: {},
  joinGroup: {},
  kitRowsB,
  leaveForm,
  lesson: {},
  lightKinds,
  linkPage,
  links: {},
  manageTab,
  market,
  mastermind: {},
  me,
  members: {},
  moderation,
  modHome: {},
  modMarket: {},
  modq,
  modStudio: {},
  myCommunities,
  niche,
  nicheA,
  nicheB,
  nicheExamples,
  notifyMe: {},
  offers,
  orders: {},
  p17Members,
  p17Selling,
  p17Settings,
  pasteLink,
  paywall,
  plans: {},
  playChoice,
  polishL,
  polishR: {},
  postActs,
  prefs: {},
  profile: {},
  programs,
  proTrial: {},
  qa1,
  qaMisc,
  reels,
  referrals: {},
  rejoinWait,
  saved: {},
  settings: {},
  shareKit,
  shareNL,
  shareTextNL,
  simpleB,
  states,
  studio,
  subs: {},
  suspended,
  switchCommunity: {},
  tasks: {},
  team: {},
  tests,
  unlisted,
  verification: {},
  whatsOn: {},
  work,
};
