import { account } from './en/account';
import { addPhone } from './en/addPhone';
import { aiA0 } from './en/aiA0';
import { aiReply } from './en/aiReply';
import { aiWriters } from './en/aiWriters';
import { alertPosts } from './en/alertPosts';
import { alertsForms } from './en/alertsForms';
import { authCalm } from './en/authCalm';
import { authoring } from './en/authoring';
import { b1068 } from './en/b1068';
import { batches } from './en/batches';
import { bundleForm } from './en/bundleForm';
import { buy } from './en/buy';
import { buyerState } from './en/buyerState';
import { canSell } from './en/canSell';
import { chat } from './en/chat';
import { chatMedia } from './en/chatMedia';
import { chatMenu } from './en/chatMenu';
import { chatOrder } from './en/chatOrder';
import { checkout } from './en/checkout';
import { commerce } from './en/commerce';
import { common } from './en/common';
import { community } from './en/community';
import { communityAbout } from './en/communityAbout';
import { comparisons } from './en/comparisons';
import { compose } from './en/compose';
import { composer } from './en/composer';
import { consent } from './en/consent';
import { calls } from './en/calls';
import { callsManage } from './en/callsManage';
import { convEventsManage } from './en/convEventsManage';
import { consult } from './en/consult';
import { convCommBuy } from './en/convCommBuy';
import { convDiscover } from './en/convDiscover';
import { convEvents } from './en/convEvents';
import { convGroupFeed } from './en/convGroupFeed';
import { convGroupFeedB } from './en/convGroupFeedB';
import { convHome } from './en/convHome';
import { convMarket } from './en/convMarket';
import { convMarketB } from './en/convMarketB';
import { convMarketSell } from './en/convMarketSell';
import { convMeB } from './en/convMeB';
import { convMoneyB } from './en/convMoneyB';
import { convNicheB } from './en/convNicheB';
import { convNotifs } from './en/convNotifs';
import { convTodayCards } from './en/convTodayCards';
import { courses } from './en/courses';
import { lesson } from './en/lesson';
import { courseEditor } from './en/courseEditor';
import { quizBuilder } from './en/quizBuilder';
import { lessonEditor } from './en/lessonEditor';
import { courseFlow } from './en/courseFlow';
import { courseForm } from './en/courseForm';
import { convCourses } from './en/convCourses';
import { courseEnd } from './en/courseEnd';
import { courseStudentsPage } from './en/courseStudentsPage';
import { ratePage } from './en/ratePage';
import { coursePage } from './en/coursePage';
import { final1121Community } from './en/final1121Community';
import { referrals } from './en/referrals';
import { createCommunity } from './en/createCommunity';
import { creatorProfile } from './en/creatorProfile';
import { credentials } from './en/credentials';
import { credits } from './en/credits';
import { dayRing } from './en/dayRing';
import { deletionScheduled } from './en/deletionScheduled';
import { details } from './en/details';
import { discountForm } from './en/discountForm';
import { discover } from './en/discover';
import { convChats } from './en/convChats';
import { dm } from './en/dm';
import { enquirySent } from './en/enquirySent';
import { drafts } from './en/drafts';
import { event } from './en/event';
import { eventBooking } from './en/eventBooking';
import { eventForm } from './en/eventForm';
import { events } from './en/events';
import { eventsHub } from './en/eventsHub';
import { eventTools } from './en/eventTools';
import { eventsMore } from './en/eventsMore';
import { examGoal } from './en/examGoal';
import { feed } from './en/feed';
import { final1121Auth } from './en/final1121Auth';
import { final1121ChatsMe } from './en/final1121ChatsMe';
import { final1121Home } from './en/final1121Home';
import { final1121Manage } from './en/final1121Manage';
import { final1121WhatsOn } from './en/final1121WhatsOn';
import { forms } from './en/forms';
import { formsEvents } from './en/formsEvents';
import { formsLayout } from './en/formsLayout';
import { gammaChat } from './en/gammaChat';
import { gateNL } from './en/gateNL';
import { google } from './en/google';
import { group } from './en/group';
import { groupChat } from './en/groupChat';
import { about } from './en/about';
import { createGroup } from './en/createGroup';
import { joinGroup } from './en/joinGroup';
import { mastermind } from './en/mastermind';
import { groupSettings } from './en/groupSettings';
import { growth } from './en/growth';
import { home } from './en/home';
import { inbox } from './en/inbox';
import { inboxSettings } from './en/inboxSettings';
import { convChatsB } from './en/convChatsB';
import { homeChats } from './en/homeChats';
import { hub } from './en/hub';
import { hubLive } from './en/hubLive';
import { hubMastermind } from './en/hubMastermind';
import { hubUi } from './en/hubUi';
import { includedBuyer } from './en/includedBuyer';
import { includedEditor } from './en/includedEditor';
import { intake } from './en/intake';
import { kitRowsB } from './en/kitRowsB';
import { leaveForm } from './en/leaveForm';
import { hubLinks } from './en/hubLinks';
import { lightKinds } from './en/lightKinds';
import { horoscopeForm } from './en/horoscopeForm';
import { horoscopePage } from './en/horoscopePage';
import { lookForm } from './en/lookForm';
import { linkPage } from './en/linkPage';
import { manageTab } from './en/manageTab';
import { market } from './en/market';
import { me } from './en/me';
import { mineSearch } from './en/mineSearch';
import { moderation } from './en/moderation';
import { myPicks } from './en/myPicks';
import { modHome } from './en/modHome';
import { modMarket } from './en/modMarket';
import { automations } from './en/automations';
import { convStudioB } from './en/convStudioB';
import { blocks } from './en/blocks';
import { groupMembers } from './en/groupMembers';
import { modq } from './en/modq';
import { myCommunities } from './en/myCommunities';
import { newLookLearn } from './en/newLookLearn';
import { newLookManage } from './en/newLookManage';
import { newLookMe } from './en/newLookMe';
import { newPost } from './en/newPost';
import { niche } from './en/niche';
import { nicheA } from './en/nicheA';
import { nicheB } from './en/nicheB';
import { nicheExamples } from './en/nicheExamples';
import { notifyMe } from './en/notifyMe';
import { offerForm } from './en/offerForm';
import { offers } from './en/offers';
import { offline } from './en/offline';
import { orders } from './en/orders';
import { otp } from './en/otp';
import { p17Groups } from './en/p17Groups';
import { p17Members } from './en/p17Members';
import { p17Selling } from './en/p17Selling';
import { p17Settings } from './en/p17Settings';
import { password } from './en/password';
import { pasteLink } from './en/pasteLink';
import { paywall } from './en/paywall';
import { playChoice } from './en/playChoice';
import { polishL } from './en/polishL';
import { packPrompts } from './en/packPrompts';
import { variants } from './en/variants';
import { productForm } from './en/productForm';
import { postActs } from './en/postActs';
import { programs } from './en/programs';
import { proTrial } from './en/proTrial';
import { qa1 } from './en/qa1';
import { qaMisc } from './en/qaMisc';
import { quickSignIn } from './en/quickSignIn';
import { redirectNL } from './en/redirectNL';
import { reels } from './en/reels';
import { rejoinWait } from './en/rejoinWait';
import { routeTitles } from './en/routeTitles';
import { saved } from './en/saved';
import { shareItem } from './en/shareItem';
import { shareKit } from './en/shareKit';
import { shareNL } from './en/shareNL';
import { shareTextNL } from './en/shareTextNL';
import { shell } from './en/shell';
import { shopPlace } from './en/shopPlace';
import { signIn } from './en/signIn';
import { simpleB } from './en/simpleB';
import { states } from './en/states';
import { studio } from './en/studio';
import { subs } from './en/subs';
import { suspended } from './en/suspended';
import { switchCommunity } from './en/switchCommunity';
import { tabs } from './en/tabs';
import { tests } from './en/tests';
import { today } from './en/today';
import { uiKit } from './en/uiKit';
import { unlisted } from './en/unlisted';
import { whatsOn } from './en/whatsOn';
import { widgetCard } from './en/widgetCard';
import { work } from './en/work';
import { yourDay } from './en/yourDay';

/** Every text of the app, one file for each area: the shape that the Hindi table is laid over. */
export const en = {
  about,
  account,
  addPhone,
  aiA0,
  aiReply,
  aiVideo: {},
  aiWriters,
  alertPosts,
  alerts: {},
  alertsForms,
  authCalm,
  authoring,
  automations,
  b1068,
  batches,
  bundleForm,
  blocks,
  buy,
  buyerState,
  canSell,
  chat,
  chatMedia,
  chatMenu,
  chatOrder,
  checkout,
  commerce,
  common,
  community,
  communityAbout,
  comparisons,
  compose,
  composer,
  consent,
  calls,
  callsManage,
  consult,
  convChats,
  enquirySent,
  convChatsB,
  convCommBuy,
  convConsult: {},
  convCourses,
  convCreatorGrowth: {},
  convDiscover,
  convEvents,
  convEventsManage,
  convGroupFeed,
  convGroupFeedB,
  convHome,
  convMarket,
  convMarketB,
  convMarketSell,
  convMe: {},
  convMeB,
  convMembers: {},
  convModeration: {},
  convMoney: {},
  convMoneyB,
  convNiche: {},
  convNicheB,
  convNotifs,
  convStudio: {},
  convStudioB,
  convTests: {},
  convTodayCards,
  convWork: {},
  courseEditor,
  quizBuilder,
  lessonEditor,
  courseFlow,
  courseForm,
  coursePage,
  ratePage,
  courseStudentsPage,
  courseEnd,
  courses,
  createCommunity,
  createGroup,
  creatorMenu: {},
  creatorProfile,
  credentials,
  credits,
  dayRing,
  deletionScheduled,
  details,
  discountForm,
  discover,
  dm,
  drafts,
  earnings: {},
  event,
  eventBooking,
  eventForm,
  events,
  eventsHub,
  eventsMore,
  eventTools,
  examGoal,
  feed,
  final1121Auth,
  final1121ChatsMe,
  final1121Community,
  final1121Home,
  final1121Manage,
  final1121WhatsOn,
  forms,
  formsEvents,
  formsLayout,
  gammaChat,
  gateNL,
  google,
  group,
  groupChat,
  groupMembers,
  groupSettings,
  growth,
  help: {},
  home,
  homeChats,
  hub,
  hubLinks,
  hubLive,
  hubMastermind,
  hubUi,
  importer: {},
  inbox,
  inboxSettings,
  includedBuyer,
  includedEditor,
  insights: {},
  intake,
  integrations: {},
  joinGroup,
  kitRowsB,
  leaveForm,
  lesson,
  lightKinds,
  horoscopeForm,
  horoscopePage,
  lookForm,
  linkPage,
  links: {},
  manageTab,
  market,
  mastermind,
  me,
  members: {},
  mineSearch,
  moderation,
  myPicks,
  modHome,
  modMarket,
  modq,
  modStudio: {},
  myCommunities,
  newLookLearn,
  newLookManage,
  newLookMe,
  newPost,
  niche,
  nicheA,
  nicheB,
  nicheExamples,
  notifyMe,
  offerForm,
  offers,
  offline,
  orders,
  otp,
  p17Groups,
  p17Members,
  p17Selling,
  p17Settings,
  password,
  pasteLink,
  paywall,
  plans: {},
  playChoice,
  polishL,
  packPrompts,
  variants,
  productForm,
  polishR: {},
  postActs,
  prefs: {},
  profile: {},
  programs,
  proTrial,
  qa1,
  qaMisc,
  quickSignIn,
  redirectNL,
  reels,
  referrals,
  rejoinWait,
  routeTitles,
  saved,
  settings: {},
  shareItem,
  shopPlace,
  shareKit,
  shareNL,
  shareTextNL,
  shell,
  signIn,
  simpleB,
  states,
  studio,
  subs,
  suspended,
  switchCommunity,
  switcher: {},
  tabs,
  tasks: {},
  team: {},
  tests,
  today,
  uiKit,
  unlisted,
  verification: {},
  whatsOn,
  widgetCard,
  work,
  yourDay,
};
