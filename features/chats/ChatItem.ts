import type { ArchivedChat, DmThread, InboxThreadItem } from '@/contract/directMessage';
import type { Group } from '@/contract/group';
import type { MyCommunity } from '@/core/communities/MyCommunity';
import { memberNameOf } from '@/core/queries/inbox';

/** What the pane beside the list shows. `name` and `theme` are the community's. */
export type ChatTarget = { communityId: string; name: string; theme: string | null } & (
  | { kind: 'member'; threadId: string }
  | { kind: 'dm' }
  | { kind: 'group'; groupId: string }
);

/** One conversation: a member's thread in my inbox, my chat with a creator, or a group. */
export interface ChatItem {
  key: string;
  kind: ArchivedChat['kind'];
  communityId: string;
  /** When its newest message was sent; empty without one. */
  at: string;
  unread: number;
  /** A paid question waits in it. */
  priority: boolean;
  title: string;
  open: ChatTarget;
  arch: ArchivedChat;
  row:
    | { kind: 'member'; thread: InboxThreadItem; name: string }
    | { kind: 'dm'; dm: DmThread }
    | { kind: 'group'; community: MyCommunity; group: Group };
  href: string;
}

const themeOf = (all: readonly MyCommunity[], communityId: string) =>
  all.find(({ id }) => id === communityId)?.theme ?? null;

export function memberItem(thread: InboxThreadItem, all: readonly MyCommunity[]): ChatItem {
  const { id, communityId, lastMessage } = thread;
  const title = memberNameOf(thread);
  const name = all.find((community) => community.id === communityId)?.name ?? '';
  return {
    key: `m:${id}`,
    kind: 'member',
    communityId,
    at: lastMessage?.createdAt ?? '',
    unread: thread.unread ? 1 : 0,
    priority: thread.openPriority !== null,
    title,
    open: { kind: 'member', communityId, threadId: id, name, theme: themeOf(all, communityId) },
    arch: { kind: 'member', subjectId: id },
    row: { kind: 'member', thread, name: title },
    href: `/(app)/community/${communityId}/inbox/${id}`,
  };
}

export function dmItem(dm: DmThread, all: readonly MyCommunity[]): ChatItem {
  const { id: communityId, name } = dm.community;
  return {
    key: `d:${dm.threadId}`,
    kind: 'dm',
    communityId,
    at: dm.lastMessageAt,
    unread: dm.unreadCount,
    priority: false,
    title: dm.creator.displayName || name,
    open: { kind: 'dm', communityId, name, theme: themeOf(all, communityId) },
    arch: { kind: 'dm', subjectId: dm.threadId },
    row: { kind: 'dm', dm },
    href: `/(app)/community/${communityId}/dm`,
  };
}

export function groupItem(community: MyCommunity, group: Group): ChatItem {
  const { id: communityId, name, theme } = community;
  return {
    key: `g:${group.id}`,
    kind: 'group',
    communityId,
    at: group.lastMessageAt ?? '',
    unread: group.unreadCount,
    priority: false,
    title: group.name,
    open: { kind: 'group', communityId, groupId: group.id, name, theme },
    arch: { kind: 'group', subjectId: group.id },
    row: { kind: 'group', community, group },
    href: `/(app)/community/${communityId}/groups/${group.id}`,
  };
}

export const isWaiting = ({ row }: ChatItem) => row.kind === 'member' && row.thread.waiting;

export const questionOf = ({ row }: ChatItem) => (row.kind === 'member' ? row.thread.openPriority : null);
