import { about } from './en/about';
import { account } from './en/account';
import { addPhone } from './en/addPhone';
import { addressForm } from './en/addressForm';
import { aiA0 } from './en/aiA0';
import { aiReply } from './en/aiReply';
import { aiVideo } from './en/aiVideo';
import { aiWriters } from './en/aiWriters';
import { alertPosts } from './en/alertPosts';
import { alerts } from './en/alerts';
import { alertsForms } from './en/alertsForms';
import { authCalm } from './en/authCalm';
import { authoring } from './en/authoring';
import { automations } from './en/automations';
import { b1068 } from './en/b1068';
import { batches } from './en/batches';
import { blocks } from './en/blocks';
import { bundleForm } from './en/bundleForm';
import { buy } from './en/buy';
import { buyerState } from './en/buyerState';
import { calls } from './en/calls';
import { callsManage } from './en/callsManage';
import { canSell } from './en/canSell';
import { challengePages } from './en/challengePages';
import { challenges } from './en/challenges';
import { chat } from './en/chat';
import { chatLines } from './en/chatLines';
import { chatMedia } from './en/chatMedia';
import { chatMenu } from './en/chatMenu';
import { chatOrder } from './en/chatOrder';
import { checkout } from './en/checkout';
import { commerce } from './en/commerce';
import { common } from './en/common';
import { community } from './en/community';
import { orders as communityOrders } from './en/community/orders';
import { communityAbout } from './en/communityAbout';
import { communityLines } from './en/communityLines';
import { comparisons } from './en/comparisons';
import { compose } from './en/compose';
import { composer } from './en/composer';
import { consent } from './en/consent';
import { consult } from './en/consult';
import { consultManage } from './en/consultManage';
import { consultPages } from './en/consultPages';
import { convChats } from './en/convChats';
import { convChatsB } from './en/convChatsB';
import { convCommBuy } from './en/convCommBuy';
import { convConsult } from './en/convConsult';
import { convCourses } from './en/convCourses';
import { convCreatorGrowth } from './en/convCreatorGrowth';
import { convDiscover } from './en/convDiscover';
import { convEvents } from './en/convEvents';
import { convEventsManage } from './en/convEventsManage';
import { convGroupFeed } from './en/convGroupFeed';
import { convGroupFeedB } from './en/convGroupFeedB';
import { convHome } from './en/convHome';
import { convMarket } from './en/convMarket';
import { convMarketB } from './en/convMarketB';
import { convMarketSell } from './en/convMarketSell';
import { convMe } from './en/convMe';
import { convMeB } from './en/convMeB';
import { convMembers } from './en/convMembers';
import { convModeration } from './en/convModeration';
import { convMoney } from './en/convMoney';
import { convMoneyB } from './en/convMoneyB';
import { convNiche } from './en/convNiche';
import { convNicheB } from './en/convNicheB';
import { convNotifs } from './en/convNotifs';
import { convStudio } from './en/convStudio';
import { convStudioB } from './en/convStudioB';
import { convTests } from './en/convTests';
import { convTodayCards } from './en/convTodayCards';
import { convWork } from './en/convWork';
import { courseEditor } from './en/courseEditor';
import { courseEnd } from './en/courseEnd';
import { courseFlow } from './en/courseFlow';
import { courseForm } from './en/courseForm';
import { coursePage } from './en/coursePage';
import { courses } from './en/courses';
import { courseStudentsPage } from './en/courseStudentsPage';
import { createCommunity } from './en/createCommunity';
import { createGroup } from './en/createGroup';
import { creatorMenu } from './en/creatorMenu';
import { creatorProfile } from './en/creatorProfile';
import { credentials } from './en/credentials';
import { credits } from './en/credits';
import { danceBatches } from './en/danceBatches';
import { dayRing } from './en/dayRing';
import { deletionScheduled } from './en/deletionScheduled';
import { details } from './en/details';
import { discountForm } from './en/discountForm';
import { discover } from './en/discover';
import { dm } from './en/dm';
import { drafts } from './en/drafts';
import { earn } from './en/earn';
import { earnings } from './en/earnings';
import { enquirySent } from './en/enquirySent';
import { enquiryWords } from './en/enquiryWords';
import { event } from './en/event';
import { eventBooking } from './en/eventBooking';
import { eventForm } from './en/eventForm';
import { events } from './en/events';
import { eventsHub } from './en/eventsHub';
import { eventsMore } from './en/eventsMore';
import { eventTools } from './en/eventTools';
import { eventWords } from './en/eventWords';
import { examGoal } from './en/examGoal';
import { feed } from './en/feed';
import { final1121Auth } from './en/final1121Auth';
import { final1121ChatsMe } from './en/final1121ChatsMe';
import { final1121Community } from './en/final1121Community';
import { final1121Home } from './en/final1121Home';
import { final1121Manage } from './en/final1121Manage';
import { final1121WhatsOn } from './en/final1121WhatsOn';
import { firstSteps } from './en/firstSteps';
import { forms } from './en/forms';
import { formsEvents } from './en/formsEvents';
import { formsLayout } from './en/formsLayout';
import { gammaChat } from './en/gammaChat';
import { gateNL } from './en/gateNL';
import { giveawayPages } from './en/giveawayPages';
import { google } from './en/google';
import { group } from './en/group';
import { groupChat } from './en/groupChat';
import { groupMembers } from './en/groupMembers';
import { groupSettings } from './en/groupSettings';
import { growth } from './en/growth';
import { held } from './en/held';
import { help } from './en/help';
import { home } from './en/home';
import { homeChats } from './en/homeChats';
import { horoscopeForm } from './en/horoscopeForm';
import { horoscopePage } from './en/horoscopePage';
import { hub } from './en/hub';
import { hubLinks } from './en/hubLinks';
import { hubLive } from './en/hubLive';
import { hubMastermind } from './en/hubMastermind';
import { hubUi } from './en/hubUi';
import { importer } from './en/importer';
import { inbox } from './en/inbox';
import { inboxSettings } from './en/inboxSettings';
import { includedBuyer } from './en/includedBuyer';
import { includedEditor } from './en/includedEditor';
import { insights } from './en/insights';
import { intake } from './en/intake';
import { integrations } from './en/integrations';
import { joinGroup } from './en/joinGroup';
import { kitRowsB } from './en/kitRowsB';
import { leaveForm } from './en/leaveForm';
import { lesson } from './en/lesson';
import { lessonEditor } from './en/lessonEditor';
import { lightKinds } from './en/lightKinds';
import { linkPage } from './en/linkPage';
import { links } from './en/links';
import { linksPage } from './en/linksPage';
import { liveDress } from './en/liveDress';
import { livePage } from './en/livePage';
import { lookForm } from './en/lookForm';
import { madeToOrder } from './en/madeToOrder';
import { manageHome } from './en/manageHome';
import { manageTab } from './en/manageTab';
import { market } from './en/market';
import { mastermind } from './en/mastermind';
import { me } from './en/me';
import { members } from './en/members';
import { mineSearch } from './en/mineSearch';
import { moderation } from './en/moderation';
import { modHome } from './en/modHome';
import { modMarket } from './en/modMarket';
import { modq } from './en/modq';
import { modStudio } from './en/modStudio';
import { myCommunities } from './en/myCommunities';
import { myPicks } from './en/myPicks';
import { newLookLearn } from './en/newLookLearn';
import { newLookManage } from './en/newLookManage';
import { newLookMe } from './en/newLookMe';
import { newPost } from './en/newPost';
import { niche } from './en/niche';
import { nicheA } from './en/nicheA';
import { nicheB } from './en/nicheB';
import { nicheExamples } from './en/nicheExamples';
import { nichePage } from './en/nichePage';
import { notifyMe } from './en/notifyMe';
import { offerForm } from './en/offerForm';
import { offers } from './en/offers';
import { officer } from './en/officer';
import { offline } from './en/offline';
import { orders } from './en/orders';
import { otp } from './en/otp';
import { p17Groups } from './en/p17Groups';
import { p17Members } from './en/p17Members';
import { p17Selling } from './en/p17Selling';
import { p17Settings } from './en/p17Settings';
import { packPrompts } from './en/packPrompts';
import { password } from './en/password';
import { pasteLink } from './en/pasteLink';
import { paywall } from './en/paywall';
import { phoneSelf } from './en/phoneSelf';
import { plans } from './en/plans';
import { playChoice } from './en/playChoice';
import { polishL } from './en/polishL';
import { polishR } from './en/polishR';
import { postActs } from './en/postActs';
import { postLines } from './en/postLines';
import { postNotices } from './en/postNotices';
import { prefs } from './en/prefs';
import { productForm } from './en/productForm';
import { profile } from './en/profile';
import { programs } from './en/programs';
import { programWords } from './en/programWords';
import { protection } from './en/protection';
import { proTrial } from './en/proTrial';
import { qa1 } from './en/qa1';
import { qaMisc } from './en/qaMisc';
import { quickSignIn } from './en/quickSignIn';
import { quietHours } from './en/quietHours';
import { quizBuilder } from './en/quizBuilder';
import { ratePage } from './en/ratePage';
import { rateWords } from './en/rateWords';
import { recipes } from './en/recipes';
import { redirectNL } from './en/redirectNL';
import { reelPost } from './en/reelPost';
import { reels } from './en/reels';
import { referrals } from './en/referrals';
import { rejoinWait } from './en/rejoinWait';
import { retreat } from './en/retreat';
import { routeTitles } from './en/routeTitles';
import { saved } from './en/saved';
import { sebiNote } from './en/sebiNote';
import { sessions } from './en/sessions';
import { settings } from './en/settings';
import { shareItem } from './en/shareItem';
import { shareKit } from './en/shareKit';
import { shareNL } from './en/shareNL';
import { shareTextNL } from './en/shareTextNL';
import { shell } from './en/shell';
import { shopPage } from './en/shopPage';
import { shopPlace } from './en/shopPlace';
import { shopWords } from './en/shopWords';
import { signIn } from './en/signIn';
import { simpleB } from './en/simpleB';
import { socialPosts } from './en/socialPosts';
import { states } from './en/states';
import { storage } from './en/storage';
import { studio } from './en/studio';
import { subs } from './en/subs';
import { suspended } from './en/suspended';
import { switchCommunity } from './en/switchCommunity';
import { switcher } from './en/switcher';
import { tabs } from './en/tabs';
import { tasks } from './en/tasks';
import { taskWork } from './en/taskWork';
import { team } from './en/team';
import { tests } from './en/tests';
import { testWords } from './en/testWords';
import { today } from './en/today';
import { tournaments } from './en/tournaments';
import { uiKit } from './en/uiKit';
import { unlisted } from './en/unlisted';
import { unlocks } from './en/unlocks';
import { variants } from './en/variants';
import { verification } from './en/verification';
import { whatsOn } from './en/whatsOn';
import { whatsOnSwitch } from './en/whatsOnSwitch';
import { widgetCard } from './en/widgetCard';
import { work } from './en/work';
import { yourDay } from './en/yourDay';

/** Every text of the app, one file for each area: the shape that the Hindi table is laid over. */
export const en = {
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
};
