import type { GroupMessage, NewMessage } from '@/contract/groupMessage';
import { momentNow } from '@/core/clock/platformTime';
import { untouchedPost } from '@/core/realtime/untouchedPost';

import type { ReplyTarget } from './ComposerSubmit';
import type { ChatMe } from './useChatMe';

/** My message as the chat shows it until the server has stored it. */
export function sendingRow(
  id: string,
  groupId: string,
  sent: NewMessage,
  me: ChatMe,
  replyTo?: ReplyTarget,
): GroupMessage {
  const now = momentNow();
  return {
    ...untouchedPost,
    id,
    groupId,
    kind: sent.kind,
    body: sent.body ?? null,
    attachments: sent.attachments,
    payload: sent.payload ?? null,
    topicId: sent.topicId ?? null,
    poll: sent.poll
      ? {
          closesAt: null,
          correctOption: null,
          ...sent.poll,
          id,
          counts: sent.poll.options.map(() => 0),
          myVotes: [],
        }
      : null,
    author: {
      membershipId: me.membershipId,
      alias: me.alias || me.displayName || '',
      displayName: me.isStaff ? me.displayName : null,
      isStaff: me.isStaff,
      staffRole: me.staffRole,
      isMe: true,
      verified: false,
    },
    silent: sent.silent,
    commentsEnabled: sent.commentsEnabled,
    publishedAt: now,
    createdAt: now,
    replyToId: replyTo?.id ?? null,
    ...(replyTo && {
      replyTo: { id: replyTo.id, name: replyTo.name, snippet: replyTo.words, deleted: false },
    }),
    sending: true,
  };
}
