/*
 * Maps each link kind to its hubPair body. Both paidChat and askFirst use PaidChatChannel, so a
 * change there reaches both.
 */
import { hubPair } from '../../frame/hubBody';
import { ChannelChannel, GroupChannel } from './GroupCards';
import { JobChannel } from './JobCard';
import { LinkChannel } from './LinkCard';
import { PaidChatChannel } from './PaidChatCard';

export const bodies = {
  group: hubPair(GroupChannel),
  channel: hubPair(ChannelChannel),
  link: hubPair(LinkChannel),
  job: hubPair(JobChannel),
  paidChat: hubPair(PaidChatChannel),
  askFirst: hubPair(PaidChatChannel),
};
