import type { community as en } from '../en/community';
import { chats } from './community/chats';
import { circles, page, rest } from './community/page';
import { buy } from './community/buy';
import { attach } from './community/attach';
import { chatStates } from './community/chatStates';
import { creatorRecord } from './community/creatorRecord';
import { dm } from './community/dm';
import { downloads } from './community/downloads';
import { gift } from './community/gift';
import { give } from './community/give';
import { giveMember } from './community/giveMember';
import { groupPage } from './community/groupPage';
import { polls } from './community/polls';
import { groupFeed, membersPane, post, scheduled, wideC2 } from './community/post';
import { archivedGroup, picks, sell } from './community/sell';
import { trust } from './community/trust';
import { one } from './community/one';
import type { HindiOf } from '../HindiOf';
import { archivedGroups, paidGroup, wide } from './community/groups';
import { restB } from './community/restB';
import { credits } from './community/credits';
import { subs } from './community/subs';

export const community: HindiOf<typeof en> = {
  chats,
  circles,
  reels: { held: 'रोकी गई', pinned: 'पिन की हुई' },
  page,
  rest,
  about: { free: 'मुफ़्त' },
  archivedGroup,
  attach,
  chatStates,
  creatorRecord,
  dm,
  groupFeed,
  groupPage,
  membersPane,
  picks,
  post,
  scheduled,
  sell,
  trust,
  wideC2,
  one,
  restB,
  archivedGroups,
  paidGroup,
  wide,
  credits,
  subs,
  paySheet: {
    lastPost: (date) => `पिछली पोस्ट ${date} को`,
    groupEnds: (date) => `यह ग्रुप ${date} को ख़त्म होगा`,
    closesToYou: (date) => `आप इस कम्युनिटी में ${date} तक हैं। उसके बाद यह भी आपके लिए बंद हो जाएगा।`,
  },
  downloads,
  gift,
  give,
  giveMember,
  polls,
  buy,
};
