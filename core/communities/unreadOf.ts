import type { MyCommunity } from './MyCommunity';

type Counted = Pick<MyCommunity, 'unread' | 'role'>;

/** What is new for the person here. Whoever runs a community has read its posts: they wrote them. */
export function unreadOf({ unread, role }: Counted) {
  if (!unread) return 0;
  return unread.dm + unread.inbox + (role === 'creator' ? 0 : unread.posts);
}
