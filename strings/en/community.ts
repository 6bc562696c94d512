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
import { archivedGroups, paidGroup, wide } from './community/groups';
import { restB } from './community/restB';
import { credits } from './community/credits';
import { subs } from './community/subs';

export const community = {
  chats,
  circles,
  reels: { held: 'Held back', pinned: 'Pinned' },
  page,
  rest,
  about: { free: 'Free' },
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
    lastPost: (date: string) => `Last post on ${date}`,
    groupEnds: (date: string) => `This group ends on ${date}`,
    closesToYou: (date: string) =>
      `You are in this community until ${date}. After that, this is closed to you, too.`,
  },
  downloads,
  gift,
  give,
  giveMember,
  polls,
  buy,
};
