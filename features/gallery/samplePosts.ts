import type { GroupMessage, MessageAuthor } from '@/contract/groupMessage';
import { untouchedPost } from '@/core/realtime/untouchedPost';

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
    ...untouchedPost,
    id: `sample-${made}`,
    groupId: 'sample',
    kind: 'text',
    body,
    attachments: [],
    author: people[by],
    publishedAt: at,
    createdAt: at,
    ...more,
  };
}
