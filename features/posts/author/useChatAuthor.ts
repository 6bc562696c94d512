/*
 * Turns a message's author into what a chat row needs, with the rules kept in a plain function
 * usable outside hooks.
 */
import type { GroupMessage, MessageAuthor } from '@/contract/groupMessage';
import { useStrings } from '@/core/locale/useStrings';
import type { Strings } from '@/strings/Strings';

import type { ChatAuthor } from './ChatAuthor';
import { isTeamAuthor, staffTagLabel } from './isTeamAuthor';

export function chatAuthorOf(author: MessageAuthor, strings: Strings): ChatAuthor {
  const { alias, displayName, isMe, isStaff, membershipId } = author;
  // Staff with any role but the two team ones count as the creator.
  const team = isTeamAuthor(author);
  // An empty name or id falls through to the alias.
  return {
    name: displayName || alias,
    mine: isMe && !isStaff,
    creator: isStaff && !team,
    role: team ? staffTagLabel(strings, author) : null,
    plain: !isStaff && !displayName,
    seed: membershipId || alias,
  };
}

export const useChatAuthor = ({ author }: Pick<GroupMessage, 'author'>) => chatAuthorOf(author, useStrings());
