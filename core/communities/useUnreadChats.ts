import type { Group } from '@/contract/group';

import { liveGroups } from './liveGroups';
import { useGroupsOf } from './useGroupsOf';
import { useMyCommunities } from './useMyCommunities';

const isWaiting = ({ unreadCount, mutedUntil }: Group) =>
  unreadCount > 0 && !(mutedUntil && Date.parse(mutedUntil) > Date.now());

/** In how many of my chats something waits to be read. Muted groups wait quietly. */
export function useUnreadChats() {
  const { all } = useMyCommunities();
  const { byId } = useGroupsOf(all.map(({ id }) => id));
  const direct = all.reduce((sum, { unread }) => sum + (unread ? Math.sign(unread.dm) + unread.inbox : 0), 0);
  return direct + all.flatMap(({ id }) => liveGroups(byId[id])).filter(isWaiting).length;
}
