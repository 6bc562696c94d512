import type { Group } from '@/contract/group';
import { useTimely } from '@/core/clock/useTimely';

import { liveGroups } from './liveGroups';
import { useGroupsOf } from './useGroupsOf';
import { useMyCommunities } from './useMyCommunities';

const isWaiting = ({ unreadCount, mutedUntil }: Group, now: number) =>
  unreadCount > 0 && !(mutedUntil && Date.parse(mutedUntil) > now);

/** In how many of my chats something waits to be read. Muted groups wait quietly. */
export function useUnreadChats() {
  const { all } = useMyCommunities();
  const { byId } = useGroupsOf(all.map(({ id }) => id));
  const direct = all.reduce((sum, { unread }) => sum + (unread ? Math.sign(unread.dm) + unread.inbox : 0), 0);
  const groups = all.flatMap(({ id }) => liveGroups(byId[id]));
  return direct + useTimely((now) => groups.filter((group) => isWaiting(group, now)).length);
}
