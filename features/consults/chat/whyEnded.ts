import type { ConsultChat } from '@/contract/consults';
import type { Strings } from '@/strings/Strings';

import { paysLeast } from '../billing';
import { firstName } from '../consultWords';

/** Why a chat has ended, for either side. Who has ended it needs no reason, nor does a chat to which its member never came. */
export function whyEnded({ session, isMine }: ConsultChat, words: Strings['convConsult']['chat']) {
  const { endReason, creator, member, startedAt } = session;
  if (!startedAt) return null;
  const other = firstName(isMine ? creator.name : (member.name ?? member.alias));
  switch (endReason) {
    case 'credits':
      return isMine ? words.usedUp : words.theirsUsedUp(other);
    case isMine ? 'staff' : 'member':
      return words.endedBy(other);
    case isMine ? 'team_left' : 'member_left':
      return !isMine && paysLeast(session) ? words.hasLeftEarly(other) : words.hasLeft(other);
    case isMine ? 'member_left' : 'team_left':
      return isMine && paysLeast(session) ? words.hadLeftEarly(session.billedMinutes) : words.hadLeft;
    default:
      return null;
  }
}
