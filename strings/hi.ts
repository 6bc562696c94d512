import { about } from './hi/about';
import { account } from './hi/account';
import { addPhone } from './hi/addPhone';
import { addressForm } from './hi/addressForm';
import { aiA0 } from './hi/aiA0';
import { aiLimit } from './hi/aiLimit';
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
import { events as communityEvents } from './hi/community/events';
import { live as communityLive } from './hi/community/live';
import { mto as communityMto } from './hi/community/mto';
import { orders as communityOrders } from './hi/community/orders';
import { report as communityReport } from './hi/community/report';
import { shop as communityShop } from './hi/community/shop';
import { communityAbout } from './hi/communityAbout';
import { communityLines } from './hi/communityLines';
import { comparisons } from './hi/comparisons';
import { compose } from './hi/compose';
import { composer } from './hi/composer';
import { consent } from './hi/consent';
import { consult } from './hi/consult';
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
import { event } from './hi/event';
import { eventBooking } from './hi/eventBooking';
import { eventForm } from './hi/eventForm';
import { events } from './hi/events';
import { eventsHub } from './hi/eventsHub';
import { eventsMore } from './hi/eventsMore';
import { eventTools } from './hi/eventTools';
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
import { perm as formsPerm } from './hi/forms/perm';
import { formsEvents } from './hi/formsEvents';
import { formsLayout } from './hi/formsLayout';
import { gammaChat } from './hi/gammaChat';
import { gateNL } from './hi/gateNL';
import { google } from './hi/google';
import { group } from './hi/group';
import { groupChat } from './hi/groupChat';
import { groupMembers } from './hi/groupMembers';
import { groupSettings } from './hi/groupSettings';
import { growth } from './hi/growth';
import { challenge as growthChallenge } from './hi/growth/challenge';
import { enquiry as growthEnquiry } from './hi/growth/enquiry';
import { giveaway as growthGiveaway } from './hi/growth/giveaway';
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
import { itemCards } from './hi/itemCards';
import { joinGroup } from './hi/joinGroup';
import { kitRowsB } from './hi/kitRowsB';
import { leaveForm } from './hi/leaveForm';
import { lesson } from './hi/lesson';
import { lessonEditor } from './hi/lessonEditor';
import { lightKinds } from './hi/lightKinds';
import { linkPage } from './hi/linkPage';
import { links } from './hi/links';
import { linksPage } from './hi/linksPage';
import { lookForm } from './hi/lookForm';
import { manageTab } from './hi/manageTab';
import { held as manageTabHeld } from './hi/manageTab/held';
import { home as manageTabHome } from './hi/manageTab/home';
import { moveRun as manageTabMoveRun } from './hi/manageTab/moveRun';
import { need as manageTabNeed } from './hi/manageTab/need';
import { nichePage as manageTabNichePage } from './hi/manageTab/nichePage';
import { tool as manageTabTool } from './hi/manageTab/tool';
import { market } from './hi/market';
import { mastermind } from './hi/mastermind';
import { me } from './hi/me';
import { members } from './hi/members';
import { mineSearch } from './hi/mineSearch';
import { moderation } from './hi/moderation';
import { modHome } from './hi/modHome';
import { modMarket } from './hi/modMarket';
import { modMarketSell } from './hi/modMarketSell';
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
import { consult as nicheAConsult } from './hi/nicheA/consult';
import { consultManage as nicheAConsultManage } from './hi/nicheA/consultManage';
import { courseSebi as nicheACourseSebi } from './hi/nicheA/courseSebi';
import { danceBatches as nicheADanceBatches } from './hi/nicheA/danceBatches';
import { dressedEvents as nicheADressedEvents } from './hi/nicheA/dressedEvents';
import { liveDress as nicheALiveDress } from './hi/nicheA/liveDress';
import { programs as nicheAPrograms } from './hi/nicheA/programs';
import { retreatPage as nicheARetreatPage } from './hi/nicheA/retreatPage';
import { retreats as nicheARetreats } from './hi/nicheA/retreats';
import { tests as nicheATests } from './hi/nicheA/tests';
import { tripTerms as nicheATripTerms } from './hi/nicheA/tripTerms';
import { nicheB } from './hi/nicheB';
import { courseManage as nicheBCourseManage } from './hi/nicheB/courseManage';
import { courseRate as nicheBCourseRate } from './hi/nicheB/courseRate';
import { nicheShop as nicheBNicheShop } from './hi/nicheB/nicheShop';
import { shopSplit as nicheBShopSplit } from './hi/nicheB/shopSplit';
import { task as nicheBTask } from './hi/nicheB/task';
import { workshopRate as nicheBWorkshopRate } from './hi/nicheB/workshopRate';
import { nicheExamples } from './hi/nicheExamples';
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
import { unlocks as programsUnlocks } from './hi/programs/unlocks';
import { unlocksSub as programsUnlocksSub } from './hi/programs/unlocksSub';
import { protection } from './hi/protection';
import { proTrial } from './hi/proTrial';
import { qa1 } from './hi/qa1';
import { qaMisc } from './hi/qaMisc';
import { quickSignIn } from './hi/quickSignIn';
import { quietHours } from './hi/quietHours';
import { quizBuilder } from './hi/quizBuilder';
import { ratePage } from './hi/ratePage';
import { recipes } from './hi/recipes';
import { redirectNL } from './hi/redirectNL';
import { reelPost } from './hi/reelPost';
import { reels } from './hi/reels';
import { referrals } from './hi/referrals';
import { rejoinWait } from './hi/rejoinWait';
import { routeTitles } from './hi/routeTitles';
import { saved } from './hi/saved';
import { sessions } from './hi/sessions';
import { settings } from './hi/settings';
import { shareItem } from './hi/shareItem';
import { shareKit } from './hi/shareKit';
import { shareNL } from './hi/shareNL';
import { shareTextNL } from './hi/shareTextNL';
import { shell } from './hi/shell';
import { find as shellFind } from './hi/shell/find';
import { shopPlace } from './hi/shopPlace';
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
import { team } from './hi/team';
import { tests } from './hi/tests';
import { seeInside as testsSeeInside } from './hi/tests/seeInside';
import { unlocksSub as testsUnlocksSub } from './hi/tests/unlocksSub';
import { unlocksTests as testsUnlocksTests } from './hi/tests/unlocksTests';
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
  aiLimit,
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
  challenges,
  chat,
  chatLines,
  chatMedia,
  chatMenu,
  chatOrder,
  checkout,
  commerce,
  common,
  community: {
    ...community,
    events: communityEvents,
    live: communityLive,
    mto: communityMto,
    orders: communityOrders,
    report: communityReport,
    shop: communityShop,
  },
  communityAbout,
  communityLines,
  comparisons,
  compose,
  composer,
  consent,
  consult,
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
  firstSteps,
  forms: { ...forms, perm: formsPerm },
  formsEvents,
  formsLayout,
  gammaChat,
  gateNL,
  google,
  group,
  groupChat,
  groupMembers,
  groupSettings,
  growth: { ...growth, challenge: growthChallenge, enquiry: growthEnquiry, giveaway: growthGiveaway },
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
  itemCards,
  joinGroup,
  kitRowsB,
  leaveForm,
  lesson,
  lessonEditor,
  lightKinds,
  linkPage,
  links,
  linksPage,
  lookForm,
  manageTab: {
    ...manageTab,
    held: manageTabHeld,
    home: manageTabHome,
    moveRun: manageTabMoveRun,
    need: manageTabNeed,
    nichePage: manageTabNichePage,
    tool: manageTabTool,
  },
  market,
  mastermind,
  me,
  members,
  mineSearch,
  moderation,
  modHome,
  modMarket,
  modMarketSell,
  modq,
  modStudio,
  myCommunities,
  myPicks,
  newLookLearn,
  newLookManage,
  newLookMe,
  newPost,
  niche,
  nicheA: {
    ...nicheA,
    consult: nicheAConsult,
    consultManage: nicheAConsultManage,
    courseSebi: nicheACourseSebi,
    danceBatches: nicheADanceBatches,
    dressedEvents: nicheADressedEvents,
    liveDress: nicheALiveDress,
    programs: nicheAPrograms,
    retreatPage: nicheARetreatPage,
    retreats: nicheARetreats,
    tests: nicheATests,
    tripTerms: nicheATripTerms,
  },
  nicheB: {
    ...nicheB,
    courseManage: nicheBCourseManage,
    courseRate: nicheBCourseRate,
    nicheShop: nicheBNicheShop,
    shopSplit: nicheBShopSplit,
    task: nicheBTask,
    workshopRate: nicheBWorkshopRate,
  },
  nicheExamples,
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
  programs: { ...programs, unlocks: programsUnlocks, unlocksSub: programsUnlocksSub },
  protection,
  proTrial,
  qa1,
  qaMisc,
  quickSignIn,
  quietHours,
  quizBuilder,
  ratePage,
  recipes,
  redirectNL,
  reelPost,
  reels,
  referrals,
  rejoinWait,
  routeTitles,
  saved,
  sessions,
  settings,
  shareItem,
  shareKit,
  shareNL,
  shareTextNL,
  shell: { ...shell, find: shellFind },
  shopPlace,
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
  team,
  tests: {
    ...tests,
    seeInside: testsSeeInside,
    unlocksSub: testsUnlocksSub,
    unlocksTests: testsUnlocksTests,
  },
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
