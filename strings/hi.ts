import { about } from './hi/about';
import { account } from './hi/account';
import { addPhone } from './hi/addPhone';
import { addressForm } from './hi/addressForm';
import { aiA0 } from './hi/aiA0';
import { aiReply } from './hi/aiReply';
import { aiVideo } from './hi/aiVideo';
import { aiWriters } from './hi/aiWriters';
import { alertPosts } from './hi/alertPosts';
import { alerts } from './hi/alerts';
import { alertsForms } from './hi/alertsForms';
import { authCalm } from './hi/authCalm';
import { authoring } from './hi/authoring';
import { automations } from './hi/automations';
import { b1068 } from './hi/b1068';
import { batches } from './hi/batches';
import { blocks } from './hi/blocks';
import { bundleForm } from './hi/bundleForm';
import { buy } from './hi/buy';
import { buyerState } from './hi/buyerState';
import { calls } from './hi/calls';
import { callsManage } from './hi/callsManage';
import { canSell } from './hi/canSell';
import { challengePages } from './hi/challengePages';
import { challenges } from './hi/challenges';
import { chat } from './hi/chat';
import { chatLines } from './hi/chatLines';
import { chatMedia } from './hi/chatMedia';
import { chatMenu } from './hi/chatMenu';
import { chatOrder } from './hi/chatOrder';
import { checkout } from './hi/checkout';
import { commerce } from './hi/commerce';
import { common } from './hi/common';
import { community } from './hi/community';
import { orders as communityOrders } from './hi/community/orders';
import { communityAbout } from './hi/communityAbout';
import { communityLines } from './hi/communityLines';
import { comparisons } from './hi/comparisons';
import { compose } from './hi/compose';
import { composer } from './hi/composer';
import { consent } from './hi/consent';
import { consult } from './hi/consult';
import { consultManage } from './hi/consultManage';
import { consultPages } from './hi/consultPages';
import { convChats } from './hi/convChats';
import { convChatsB } from './hi/convChatsB';
import { convCommBuy } from './hi/convCommBuy';
import { convConsult } from './hi/convConsult';
import { convCourses } from './hi/convCourses';
import { convCreatorGrowth } from './hi/convCreatorGrowth';
import { convDiscover } from './hi/convDiscover';
import { convEvents } from './hi/convEvents';
import { convEventsManage } from './hi/convEventsManage';
import { convGroupFeed } from './hi/convGroupFeed';
import { convGroupFeedB } from './hi/convGroupFeedB';
import { convHome } from './hi/convHome';
import { convMarket } from './hi/convMarket';
import { convMarketB } from './hi/convMarketB';
import { convMarketSell } from './hi/convMarketSell';
import { convMe } from './hi/convMe';
import { convMeB } from './hi/convMeB';
import { convMembers } from './hi/convMembers';
import { convModeration } from './hi/convModeration';
import { convMoney } from './hi/convMoney';
import { convMoneyB } from './hi/convMoneyB';
import { convNiche } from './hi/convNiche';
import { convNicheB } from './hi/convNicheB';
import { convNotifs } from './hi/convNotifs';
import { convStudio } from './hi/convStudio';
import { convStudioB } from './hi/convStudioB';
import { convTests } from './hi/convTests';
import { convTodayCards } from './hi/convTodayCards';
import { convWork } from './hi/convWork';
import { courseEditor } from './hi/courseEditor';
import { courseEnd } from './hi/courseEnd';
import { courseFlow } from './hi/courseFlow';
import { courseForm } from './hi/courseForm';
import { coursePage } from './hi/coursePage';
import { courses } from './hi/courses';
import { courseStudentsPage } from './hi/courseStudentsPage';
import { createCommunity } from './hi/createCommunity';
import { createGroup } from './hi/createGroup';
import { creatorMenu } from './hi/creatorMenu';
import { creatorProfile } from './hi/creatorProfile';
import { credentials } from './hi/credentials';
import { credits } from './hi/credits';
import { danceBatches } from './hi/danceBatches';
import { dayRing } from './hi/dayRing';
import { deletionScheduled } from './hi/deletionScheduled';
import { details } from './hi/details';
import { discountForm } from './hi/discountForm';
import { discover } from './hi/discover';
import { dm } from './hi/dm';
import { drafts } from './hi/drafts';
import { earn } from './hi/earn';
import { earnings } from './hi/earnings';
import { enquirySent } from './hi/enquirySent';
import { enquiryWords } from './hi/enquiryWords';
import { event } from './hi/event';
import { eventBooking } from './hi/eventBooking';
import { eventForm } from './hi/eventForm';
import { events } from './hi/events';
import { eventsHub } from './hi/eventsHub';
import { eventsMore } from './hi/eventsMore';
import { eventTools } from './hi/eventTools';
import { eventWords } from './hi/eventWords';
import { examGoal } from './hi/examGoal';
import { feed } from './hi/feed';
import { final1121Auth } from './hi/final1121Auth';
import { final1121ChatsMe } from './hi/final1121ChatsMe';
import { final1121Community } from './hi/final1121Community';
import { final1121Home } from './hi/final1121Home';
import { final1121Manage } from './hi/final1121Manage';
import { final1121WhatsOn } from './hi/final1121WhatsOn';
import { firstSteps } from './hi/firstSteps';
import { forms } from './hi/forms';
import { formsEvents } from './hi/formsEvents';
import { formsLayout } from './hi/formsLayout';
import { gammaChat } from './hi/gammaChat';
import { gateNL } from './hi/gateNL';
import { giveawayPages } from './hi/giveawayPages';
import { google } from './hi/google';
import { group } from './hi/group';
import { groupChat } from './hi/groupChat';
import { groupMembers } from './hi/groupMembers';
import { groupSettings } from './hi/groupSettings';
import { growth } from './hi/growth';
import { held } from './hi/held';
import { help } from './hi/help';
import { home } from './hi/home';
import { homeChats } from './hi/homeChats';
import { horoscopeForm } from './hi/horoscopeForm';
import { horoscopePage } from './hi/horoscopePage';
import { hub } from './hi/hub';
import { hubLinks } from './hi/hubLinks';
import { hubLive } from './hi/hubLive';
import { hubMastermind } from './hi/hubMastermind';
import { hubUi } from './hi/hubUi';
import { importer } from './hi/importer';
import { inbox } from './hi/inbox';
import { inboxSettings } from './hi/inboxSettings';
import { includedBuyer } from './hi/includedBuyer';
import { includedEditor } from './hi/includedEditor';
import { insights } from './hi/insights';
import { intake } from './hi/intake';
import { integrations } from './hi/integrations';
import { joinGroup } from './hi/joinGroup';
import { kitRowsB } from './hi/kitRowsB';
import { leaveForm } from './hi/leaveForm';
import { lesson } from './hi/lesson';
import { lessonEditor } from './hi/lessonEditor';
import { lightKinds } from './hi/lightKinds';
import { linkPage } from './hi/linkPage';
import { links } from './hi/links';
import { linksPage } from './hi/linksPage';
import { liveDress } from './hi/liveDress';
import { livePage } from './hi/livePage';
import { lookForm } from './hi/lookForm';
import { madeToOrder } from './hi/madeToOrder';
import { manageHome } from './hi/manageHome';
import { manageTab } from './hi/manageTab';
import { market } from './hi/market';
import { mastermind } from './hi/mastermind';
import { me } from './hi/me';
import { members } from './hi/members';
import { mineSearch } from './hi/mineSearch';
import { moderation } from './hi/moderation';
import { modHome } from './hi/modHome';
import { modMarket } from './hi/modMarket';
import { modq } from './hi/modq';
import { modStudio } from './hi/modStudio';
import { myCommunities } from './hi/myCommunities';
import { myPicks } from './hi/myPicks';
import { newLookLearn } from './hi/newLookLearn';
import { newLookManage } from './hi/newLookManage';
import { newLookMe } from './hi/newLookMe';
import { newPost } from './hi/newPost';
import { niche } from './hi/niche';
import { nicheA } from './hi/nicheA';
import { nicheB } from './hi/nicheB';
import { nicheExamples } from './hi/nicheExamples';
import { nichePage } from './hi/nichePage';
import { notifyMe } from './hi/notifyMe';
import { offerForm } from './hi/offerForm';
import { offers } from './hi/offers';
import { officer } from './hi/officer';
import { offline } from './hi/offline';
import { orders } from './hi/orders';
import { otp } from './hi/otp';
import { p17Groups } from './hi/p17Groups';
import { p17Members } from './hi/p17Members';
import { p17Selling } from './hi/p17Selling';
import { p17Settings } from './hi/p17Settings';
import { packPrompts } from './hi/packPrompts';
import { password } from './hi/password';
import { pasteLink } from './hi/pasteLink';
import { paywall } from './hi/paywall';
import { phoneSelf } from './hi/phoneSelf';
import { plans } from './hi/plans';
import { playChoice } from './hi/playChoice';
import { polishL } from './hi/polishL';
import { polishR } from './hi/polishR';
import { postActs } from './hi/postActs';
import { postLines } from './hi/postLines';
import { postNotices } from './hi/postNotices';
import { prefs } from './hi/prefs';
import { productForm } from './hi/productForm';
import { profile } from './hi/profile';
import { programs } from './hi/programs';
import { programWords } from './hi/programWords';
import { protection } from './hi/protection';
import { proTrial } from './hi/proTrial';
import { qa1 } from './hi/qa1';
import { qaMisc } from './hi/qaMisc';
import { quickSignIn } from './hi/quickSignIn';
import { quietHours } from './hi/quietHours';
import { quizBuilder } from './hi/quizBuilder';
import { ratePage } from './hi/ratePage';
import { rateWords } from './hi/rateWords';
import { recipes } from './hi/recipes';
import { redirectNL } from './hi/redirectNL';
import { reelPost } from './hi/reelPost';
import { reels } from './hi/reels';
import { referrals } from './hi/referrals';
import { rejoinWait } from './hi/rejoinWait';
import { retreat } from './hi/retreat';
import { routeTitles } from './hi/routeTitles';
import { saved } from './hi/saved';
import { sebiNote } from './hi/sebiNote';
import { sessions } from './hi/sessions';
import { settings } from './hi/settings';
import { shareItem } from './hi/shareItem';
import { shareKit } from './hi/shareKit';
import { shareNL } from './hi/shareNL';
import { shareTextNL } from './hi/shareTextNL';
import { shell } from './hi/shell';
import { shopPage } from './hi/shopPage';
import { shopPlace } from './hi/shopPlace';
import { shopWords } from './hi/shopWords';
import { signIn } from './hi/signIn';
import { simpleB } from './hi/simpleB';
import { socialPosts } from './hi/socialPosts';
import { states } from './hi/states';
import { storage } from './hi/storage';
import { studio } from './hi/studio';
import { subs } from './hi/subs';
import { suspended } from './hi/suspended';
import { switchCommunity } from './hi/switchCommunity';
import { switcher } from './hi/switcher';
import { tabs } from './hi/tabs';
import { tasks } from './hi/tasks';
import { taskWork } from './hi/taskWork';
import { team } from './hi/team';
import { tests } from './hi/tests';
import { testWords } from './hi/testWords';
import { today } from './hi/today';
import { tournaments } from './hi/tournaments';
import { uiKit } from './hi/uiKit';
import { unlisted } from './hi/unlisted';
import { unlocks } from './hi/unlocks';
import { variants } from './hi/variants';
import { verification } from './hi/verification';
import { whatsOn } from './hi/whatsOn';
import { whatsOnSwitch } from './hi/whatsOnSwitch';
import { widgetCard } from './hi/widgetCard';
import { work } from './hi/work';
import { yourDay } from './hi/yourDay';
import type { en } from './en';

/** The Hindi table. A text that it lacks is shown in English. */
export const hi = {
  about,
  account,
  addPhone,
  addressForm,
  aiA0,
  aiReply,
  aiVideo,
  aiWriters,
  alertPosts,
  alerts,
  alertsForms,
  authCalm,
  authoring,
  automations,
  b1068,
  batches,
  blocks,
  bundleForm,
  buy,
  buyerState,
  calls,
  callsManage,
  canSell,
  challengePages,
  challenges,
  chat,
  chatLines,
  chatMedia,
  chatMenu,
  chatOrder,
  checkout,
  commerce,
  common,
  community: { ...community, orders: communityOrders },
  communityAbout,
  communityLines,
  comparisons,
  compose,
  composer,
  consent,
  consult,
  consultManage,
  consultPages,
  convChats,
  convChatsB,
  convCommBuy,
  convConsult,
  convCourses,
  convCreatorGrowth,
  convDiscover,
  convEvents,
  convEventsManage,
  convGroupFeed,
  convGroupFeedB,
  convHome,
  convMarket,
  convMarketB,
  convMarketSell,
  convMe,
  convMeB,
  convMembers,
  convModeration,
  convMoney,
  convMoneyB,
  convNiche,
  convNicheB,
  convNotifs,
  convStudio,
  convStudioB,
  convTests,
  convTodayCards,
  convWork,
  courseEditor,
  courseEnd,
  courseFlow,
  courseForm,
  coursePage,
  courses,
  courseStudentsPage,
  createCommunity,
  createGroup,
  creatorMenu,
  creatorProfile,
  credentials,
  credits,
  danceBatches,
  dayRing,
  deletionScheduled,
  details,
  discountForm,
  discover,
  dm,
  drafts,
  earn,
  earnings,
  enquirySent,
  enquiryWords,
  event,
  eventBooking,
  eventForm,
  events,
  eventsHub,
  eventsMore,
  eventTools,
  eventWords,
  examGoal,
  feed,
  final1121Auth,
  final1121ChatsMe,
  final1121Community,
  final1121Home,
  final1121Manage,
  final1121WhatsOn,
  firstSteps,
  forms,
  formsEvents,
  formsLayout,
  gammaChat,
  gateNL,
  giveawayPages,
  google,
  group,
  groupChat,
  groupMembers,
  groupSettings,
  growth,
  held,
  help,
  home,
  homeChats,
  horoscopeForm,
  horoscopePage,
  hub,
  hubLinks,
  hubLive,
  hubMastermind,
  hubUi,
  importer,
  inbox,
  inboxSettings,
  includedBuyer,
  includedEditor,
  insights,
  intake,
  integrations,
  joinGroup,
  kitRowsB,
  leaveForm,
  lesson,
  lessonEditor,
  lightKinds,
  linkPage,
  links,
  linksPage,
  liveDress,
  livePage,
  lookForm,
  madeToOrder,
  manageHome,
  manageTab,
  market,
  mastermind,
  me,
  members,
  mineSearch,
  moderation,
  modHome,
  modMarket,
  modq,
  modStudio,
  myCommunities,
  myPicks,
  newLookLearn,
  newLookManage,
  newLookMe,
  newPost,
  niche,
  nicheA,
  nicheB,
  nicheExamples,
  nichePage,
  notifyMe,
  offerForm,
  offers,
  officer,
  offline,
  orders,
  otp,
  p17Groups,
  p17Members,
  p17Selling,
  p17Settings,
  packPrompts,
  password,
  pasteLink,
  paywall,
  phoneSelf,
  plans,
  playChoice,
  polishL,
  polishR,
  postActs,
  postLines,
  postNotices,
  prefs,
  productForm,
  profile,
  programs,
  programWords,
  protection,
  proTrial,
  qa1,
  qaMisc,
  quickSignIn,
  quietHours,
  quizBuilder,
  ratePage,
  rateWords,
  recipes,
  redirectNL,
  reelPost,
  reels,
  referrals,
  rejoinWait,
  retreat,
  routeTitles,
  saved,
  sebiNote,
  sessions,
  settings,
  shareItem,
  shareKit,
  shareNL,
  shareTextNL,
  shell,
  shopPage,
  shopPlace,
  shopWords,
  signIn,
  simpleB,
  socialPosts,
  states,
  storage,
  studio,
  subs,
  suspended,
  switchCommunity,
  switcher,
  tabs,
  tasks,
  taskWork,
  team,
  tests,
  testWords,
  today,
  tournaments,
  uiKit,
  unlisted,
  unlocks,
  variants,
  verification,
  whatsOn,
  whatsOnSwitch,
  widgetCard,
  work,
  yourDay,
} satisfies Record<keyof typeof en, object>;
