import { about } from './en/about';
import { account } from './en/account';
import { addPhone } from './en/addPhone';
import { addressForm } from './en/addressForm';
import { aiA0 } from './en/aiA0';
import { aiLimit } from './en/aiLimit';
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
import { events as communityEvents } from './en/community/events';
import { live as communityLive } from './en/community/live';
import { mto as communityMto } from './en/community/mto';
import { orders as communityOrders } from './en/community/orders';
import { report as communityReport } from './en/community/report';
import { shop as communityShop } from './en/community/shop';
import { communityAbout } from './en/communityAbout';
import { communityLines } from './en/communityLines';
import { comparisons } from './en/comparisons';
import { compose } from './en/compose';
import { composer } from './en/composer';
import { consent } from './en/consent';
import { consult } from './en/consult';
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
import { event } from './en/event';
import { eventBooking } from './en/eventBooking';
import { eventForm } from './en/eventForm';
import { events } from './en/events';
import { eventsHub } from './en/eventsHub';
import { eventsMore } from './en/eventsMore';
import { eventTools } from './en/eventTools';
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
import { perm as formsPerm } from './en/forms/perm';
import { formsEvents } from './en/formsEvents';
import { formsLayout } from './en/formsLayout';
import { gammaChat } from './en/gammaChat';
import { gateNL } from './en/gateNL';
import { google } from './en/google';
import { group } from './en/group';
import { groupChat } from './en/groupChat';
import { groupMembers } from './en/groupMembers';
import { groupSettings } from './en/groupSettings';
import { growth } from './en/growth';
import { challenge as growthChallenge } from './en/growth/challenge';
import { enquiry as growthEnquiry } from './en/growth/enquiry';
import { giveaway as growthGiveaway } from './en/growth/giveaway';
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
import { itemCards } from './en/itemCards';
import { joinGroup } from './en/joinGroup';
import { kitRowsB } from './en/kitRowsB';
import { leaveForm } from './en/leaveForm';
import { lesson } from './en/lesson';
import { lessonEditor } from './en/lessonEditor';
import { lightKinds } from './en/lightKinds';
import { linkPage } from './en/linkPage';
import { links } from './en/links';
import { linksPage } from './en/linksPage';
import { lookForm } from './en/lookForm';
import { manageTab } from './en/manageTab';
import { held as manageTabHeld } from './en/manageTab/held';
import { home as manageTabHome } from './en/manageTab/home';
import { moveRun as manageTabMoveRun } from './en/manageTab/moveRun';
import { need as manageTabNeed } from './en/manageTab/need';
import { nichePage as manageTabNichePage } from './en/manageTab/nichePage';
import { tool as manageTabTool } from './en/manageTab/tool';
import { market } from './en/market';
import { mastermind } from './en/mastermind';
import { me } from './en/me';
import { members } from './en/members';
import { mineSearch } from './en/mineSearch';
import { moderation } from './en/moderation';
import { modHome } from './en/modHome';
import { modMarket } from './en/modMarket';
import { modMarketSell } from './en/modMarketSell';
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
import { consult as nicheAConsult } from './en/nicheA/consult';
import { consultManage as nicheAConsultManage } from './en/nicheA/consultManage';
import { courseSebi as nicheACourseSebi } from './en/nicheA/courseSebi';
import { danceBatches as nicheADanceBatches } from './en/nicheA/danceBatches';
import { dressedEvents as nicheADressedEvents } from './en/nicheA/dressedEvents';
import { liveDress as nicheALiveDress } from './en/nicheA/liveDress';
import { programs as nicheAPrograms } from './en/nicheA/programs';
import { retreatPage as nicheARetreatPage } from './en/nicheA/retreatPage';
import { retreats as nicheARetreats } from './en/nicheA/retreats';
import { tests as nicheATests } from './en/nicheA/tests';
import { tripTerms as nicheATripTerms } from './en/nicheA/tripTerms';
import { nicheB } from './en/nicheB';
import { courseManage as nicheBCourseManage } from './en/nicheB/courseManage';
import { courseRate as nicheBCourseRate } from './en/nicheB/courseRate';
import { nicheShop as nicheBNicheShop } from './en/nicheB/nicheShop';
import { shopSplit as nicheBShopSplit } from './en/nicheB/shopSplit';
import { task as nicheBTask } from './en/nicheB/task';
import { workshopRate as nicheBWorkshopRate } from './en/nicheB/workshopRate';
import { nicheExamples } from './en/nicheExamples';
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
import { unlocks as programsUnlocks } from './en/programs/unlocks';
import { unlocksSub as programsUnlocksSub } from './en/programs/unlocksSub';
import { protection } from './en/protection';
import { proTrial } from './en/proTrial';
import { qa1 } from './en/qa1';
import { qaMisc } from './en/qaMisc';
import { quickSignIn } from './en/quickSignIn';
import { quietHours } from './en/quietHours';
import { quizBuilder } from './en/quizBuilder';
import { ratePage } from './en/ratePage';
import { recipes } from './en/recipes';
import { redirectNL } from './en/redirectNL';
import { reelPost } from './en/reelPost';
import { reels } from './en/reels';
import { referrals } from './en/referrals';
import { rejoinWait } from './en/rejoinWait';
import { routeTitles } from './en/routeTitles';
import { saved } from './en/saved';
import { sessions } from './en/sessions';
import { settings } from './en/settings';
import { shareItem } from './en/shareItem';
import { shareKit } from './en/shareKit';
import { shareNL } from './en/shareNL';
import { shareTextNL } from './en/shareTextNL';
import { shell } from './en/shell';
import { find as shellFind } from './en/shell/find';
import { shopPlace } from './en/shopPlace';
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
import { team } from './en/team';
import { tests } from './en/tests';
import { seeInside as testsSeeInside } from './en/tests/seeInside';
import { unlocksSub as testsUnlocksSub } from './en/tests/unlocksSub';
import { unlocksTests as testsUnlocksTests } from './en/tests/unlocksTests';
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
};
