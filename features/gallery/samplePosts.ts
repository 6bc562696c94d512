import type { GroupMessage, MessageAuthor } from '@/contract/groupMessage';

type Who = 'creator' | 'moderator' | 'asha' | 'plain' | 'me';

const person = (more: Partial<MessageAuthor>): MessageAuthor => ({
  membershipId: more.alias ?? '',
  alias: '',
  displayName: null,
  isStaff: false,
  staffRole: null,
  isMe: false,
  verified: false,
  ...more,
});

const people: Record<Who, MessageAuthor> = {
  creator: person({ alias: 'Meera', displayName: 'Meera Joshi', isStaff: true, verified: true }),
  moderator: person({ alias: 'Sunita', displayName: 'Sunita Rao', isStaff: true, staffRole: 'moderator' }),
  asha: person({ alias: 'Asha', displayName: 'Asha Kulkarni' }),
  plain: person({ alias: 'Quiet runner' }),
  me: person({ alias: 'Arjun', isMe: true }),
};

const start = new Date();
start.setHours(9, 5, 0, 0);

let made = 0;

/** A post as the platform sends it, a minute after the one before. */
export function samplePost(by: Who, body: string | null, more: Partial<GroupMessage> = {}): GroupMessage {
  made += 1;
  const at = new Date(start.getTime() + made * 60_000).toISOString();
  return {
    id: `sample-${made}`,
    groupId: 'sample',
    parentId: null,
    kind: 'text',
    body,
    attachments: [],
    payload: null,
    topicId: null,
    poll: null,
    author: people[by],
    silent: false,
    commentsEnabled: true,
    scheduledAt: null,
    publishedAt: at,
    createdAt: at,
    editedAt: null,
    archiveAt: null,
    expiresAt: null,
    pinnedAt: null,
    pinKind: null,
    moderationStatus: 'approved',
    moderationNote: null,
    reactions: [],
    myReactions: [],
    reactionCount: 0,
    commentCount: 0,
    seenCount: null,
    replyToId: null,
    ...more,
  };
}
