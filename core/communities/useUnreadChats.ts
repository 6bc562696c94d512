import { useQuery } from '@tanstack/react-query';

import type { Group } from '@/contract/group';
import { useTimely } from '@/core/clock/useTimely';
import { archivedChatsQuery } from '@/core/queries/archivedChats';
import { dmThreadsQuery } from '@/core/queries/dmThreads';

import { liveGroups } from './liveGroups';
import { useGroupsOf } from './useGroupsOf';
import { useMyCommunities } from './useMyCommunities';

const isWaiting = ({ unreadCount, mutedUntil }: Group, now: number) =>
  unreadCount > 0 && !(mutedUntil && Date.parse(mutedUntil) > now);

/** In how many of my chats something waits to be read. Muted groups wait quietly, and so does what I have archived. */
export function useUnreadChats() {
  const { all } = useMyCommunities();
  const { byId } = useGroupsOf(all.map(({ id }) => id));
  // The tab of messages reads both, and so does the warm-up.
  const { data: archived = [] } = useQuery({ ...archivedChatsQuery(), enabled: false });
  const { data: threads = [] } = useQuery({ ...dmThreadsQuery(), enabled: false });
  const isListed = (id: string) => !archived.some(({ subjectId }) => subjectId === id);
  const isQuiet = (id: string) =>
    threads.some(({ community, threadId }) => community.id === id && !isListed(threadId));
  const direct = all.reduce(
    (sum, { id, unread }) => sum + (unread ? (isQuiet(id) ? 0 : Math.sign(unread.dm)) + unread.inbox : 0),
    0,
  );
  const groups = all.flatMap(({ id }) => liveGroups(byId[id])).filter(({ id }) => isListed(id));
  return direct + useTimely((now) => groups.filter((group) => isWaiting(group, now)).length);
}
