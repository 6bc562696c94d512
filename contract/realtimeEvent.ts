import type { DmMessage, InboxThreadItem } from './directMessage';
import type { GroupMessage } from './groupMessage';
import type { LiveComment, LiveState } from './live';
import type { Notification } from './notification';

/** A kind, a colon and an id. */
export type RealtimeChannel = `${'group' | 'user' | 'dm' | 'live'}:${string}`;

/** The data of one publication. Types that a reader does not know are passed over. */
export type RealtimeEvent =
  | { type: 'message.created'; message: GroupMessage }
  | { type: 'message.updated'; message: GroupMessage }
  | { type: 'message.deleted'; messageId: string; parentId?: string | null }
  | { type: 'reaction.changed'; messageId: string; membershipId: string; emoji: string; added: boolean }
  | { type: 'pin.changed'; messageId: string; pinned: boolean }
  | { type: 'poll.voted'; pollId: string; counts: number[] }
  | { type: 'dm.message'; message: DmMessage }
  | { type: 'dm.updated'; messageId: string; patch: Partial<DmMessage> }
  | { type: 'dm.typing'; from: string }
  | { type: 'inbox.thread'; communityId: string; thread: InboxThreadItem }
  /** `replaces`: the unread alert whose place it takes. */
  | { type: 'notification.created'; notification: Notification; replaces?: string }
  | { type: 'live.comment'; comment: LiveComment }
  | { type: 'live.comment.hidden'; commentId: string }
  | { type: 'live.state'; state: LiveState };
