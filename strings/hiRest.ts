import { about } from './hi/about';
import { aiA0 } from './hi/aiA0';
import { aiReply } from './hi/aiReply';
import { aiVideo } from './hi/aiVideo';
import { aiWriters } from './hi/aiWriters';
import { alertPosts } from './hi/alertPosts';
import { alerts } from './hi/alerts';
import { alertsForms } from './hi/alertsForms';
import { authoring } from './hi/authoring';
import { automations } from './hi/automations';
import { b1068 } from './hi/b1068';
import { batches } from './hi/batches';
import { blocks } from './hi/blocks';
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
import { courses } from './hi/courses';
import { createCommunity } from './hi/createCommunity';
import { createGroup } from './hi/createGroup';
import { creatorMenu } from './hi/creatorMenu';
import { creatorProfile } from './hi/creatorProfile';
import { credentials } from './hi/credentials';
import { credits } from './hi/credits';
import { details } from './hi/details';
import { dm } from './hi/dm';
import { drafts } from './hi/drafts';
import { earnings } from './hi/earnings';
import { events } from './hi/events';
import { eventsMore } from './hi/eventsMore';
import { feed } from './hi/feed';
import { final1121Community } from './hi/final1121Community';
import { final1121Manage } from './hi/final1121Manage';
import { final1121WhatsOn } from './hi/final1121WhatsOn';
import { forms } from './hi/forms';
import { formsEvents } from './hi/formsEvents';
import { formsLayout } from './hi/formsLayout';
import { gammaChat } from './hi/gammaChat';
import { group } from './hi/group';
import { groupChat } from './hi/groupChat';
import { groupMembers } from './hi/groupMembers';
import { groupSettings } from './hi/groupSettings';
import { growth } from './hi/growth';
import { help } from './hi/help';
import { hub } from './hi/hub';
import { hubLinks } from './hi/hubLinks';
import { hubLive } from './hi/hubLive';
import { hubMastermind } from './hi/hubMastermind';
import { hubUi } from './hi/hubUi';
import { importer } from './hi/importer';
import { inbox } from './hi/inbox';
import { includedBuyer } from './hi/includedBuyer';
import { includedEditor } from './hi/includedEditor';
import { insights } from './hi/insights';
import { intake } from './hi/intake';
import { integrations } from './hi/integrations';
import { joinGroup } from './hi/joinGroup';
import { kitRowsB } from './hi/kitRowsB';
import { leaveForm } from './hi/leaveForm';
import { lesson } from './hi/lesson';
import { lightKinds } from './hi/lightKinds';
import { linkPage } from './hi/linkPage';
import { links } from './hi/links';
import { manageTab } from './hi/manageTab';
import { market } from './hi/market';
import { mastermind } from './hi/mastermind';
import { me } from './hi/me';
import { members } from './hi/members';
import { moderation } from './hi/moderation';
import { modHome } from './hi/modHome';
import { modMarket } from './hi/modMarket';
import { modq } from './hi/modq';
import { modStudio } from './hi/modStudio';
import { myCommunities } from './hi/myCommunities';
import { niche } from './hi/niche';
import { nicheA } from './hi/nicheA';
import { nicheB } from './hi/nicheB';
import { nicheExamples } from './hi/nicheExamples';
import { notifyMe } from './hi/notifyMe';
import { offers } from './hi/offers';
import { orders } from './hi/orders';
import { p17Members } from './hi/p17Members';
import { p17Selling } from './hi/p17Selling';
import { p17Settings } from './hi/p17Settings';
import { pasteLink } from './hi/pasteLink';
import { paywall } from './hi/paywall';
import { plans } from './hi/plans';
import { playChoice } from './hi/playChoice';
import { polishL } from './hi/polishL';
import { polishR } from './hi/polishR';
import { postActs } from './hi/postActs';
import { prefs } from './hi/prefs';
import { profile } from './hi/profile';
import { programs } from './hi/programs';
import { proTrial } from './hi/proTrial';
import { qa1 } from './hi/qa1';
import { qaMisc } from './hi/qaMisc';
import { reels } from './hi/reels';
import { referrals } from './hi/referrals';
import { rejoinWait } from './hi/rejoinWait';
import { saved } from './hi/saved';
import { settings } from './hi/settings';
import { shareKit } from './hi/shareKit';
import { shareNL } from './hi/shareNL';
import { shareTextNL } from './hi/shareTextNL';
import { simpleB } from './hi/simpleB';
import { states } from './hi/states';
import { studio } from './hi/studio';
import { subs } from './hi/subs';
import { suspended } from './hi/suspended';
import { switchCommunity } from './hi/switchCommunity';
import { tasks } from './hi/tasks';
import { team } from './hi/team';
import { tests } from './hi/tests';
import { unlisted } from './hi/unlisted';
import { verification } from './hi/verification';
import { whatsOn } from './hi/whatsOn';
import { work } from './hi/work';

/** The Hindi texts of everything beyond the opening screens. */
export const hiRest = {
  about,
  aiA0,
  aiReply,
  aiVideo,
  aiWriters,
  alertPosts,
  alerts,
  alertsForms,
  authoring,
  automations,
  b1068,
  batches,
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
  community,
  composer,
  consult,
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
  courses,
  createCommunity,
  createGroup,
  creatorMenu,
  creatorProfile,
  credentials,
  credits,
  details,
  dm,
  drafts,
  earnings,
  events,
  eventsMore,
  feed,
  final1121Community,
  final1121Manage,
  final1121WhatsOn,
  forms,
  formsEvents,
  formsLayout,
  gammaChat,
  group,
  groupChat,
  groupMembers,
  groupSettings,
  growth,
  help,
  hub,
  hubLinks,
  hubLive,
  hubMastermind,
  hubUi,
  importer,
  inbox,
  includedBuyer,
  includedEditor,
  insights,
  intake,
  integrations,
  joinGroup,
  kitRowsB,
  leaveForm,
  lesson,
  lightKinds,
  linkPage,
  links,
  manageTab,
  market,
  mastermind,
  me,
  members,
  moderation,
  modHome,
  modMarket,
  modq,
  modStudio,
  myCommunities,
  niche,
  nicheA,
  nicheB,
  nicheExamples,
  notifyMe,
  offers,
  orders,
  p17Members,
  p17Selling,
  p17Settings,
  pasteLink,
  paywall,
  plans,
  playChoice,
  polishL,
  polishR,
  postActs,
  prefs,
  profile,
  programs,
  proTrial,
  qa1,
  qaMisc,
  reels,
  referrals,
  rejoinWait,
  saved,
  settings,
  shareKit,
  shareNL,
  shareTextNL,
  simpleB,
  states,
  studio,
  subs,
  suspended,
  switchCommunity,
  tasks,
  team,
  tests,
  unlisted,
  verification,
  whatsOn,
  work,
};
