import type { community as en } from '../en/community';
import { attach } from './community/attach';
import { chatStates } from './community/chatStates';
import { creatorRecord } from './community/creatorRecord';
import { dm } from './community/dm';
import { events } from './community/events';
import { groupPage } from './community/groupPage';
import { groupFeed, membersPane, post, report, scheduled, wideC2 } from './community/post';
import { archivedGroup, picks, sell } from './community/sell';
import { trust } from './community/trust';
import { one } from './community/one';
import type { HindiOf } from '../HindiOf';

export const community: HindiOf<typeof en> = {
  archivedGroup,
  attach,
  chatStates,
  creatorRecord,
  dm,
  events,
  groupFeed,
  groupPage,
  membersPane,
  picks,
  post,
  report,
  scheduled,
  sell,
  trust,
  wideC2,
  one,
};
