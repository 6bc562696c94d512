import { dropSteps } from '@/core/cache/dropAccount';

import { clearHabits, noteHabitOpen } from './habits';

const MOST_KEPT = 30;

/** How often each place was opened since the app was started. */
const communities = new Map<string, number>();
const chats = new Map<string, number>();

const byCount = (counts: ReadonlyMap<string, number>) => [...counts].toSorted(([, a], [, b]) => b - a);

function count(counts: Map<string, number>, key: string) {
  counts.set(key, (counts.get(key) ?? 0) + 1);
  const rarest = [...counts].toSorted(([, a], [, b]) => a - b).slice(0, Math.max(0, counts.size - MOST_KEPT));
  for (const [name] of rarest) counts.delete(name);
}

export function noteCommunityVisit(communityId: string) {
  count(communities, communityId);
  noteHabitOpen({ kind: 'community', communityId });
}

export function noteChatVisit(communityId: string, groupId: string) {
  count(chats, `${communityId}/${groupId}`);
  noteHabitOpen({ kind: 'group', communityId, groupId });
}

/** The most opened first; a chat is its community's id, a slash and its own. */
export const topVisits = () => ({
  communities: byCount(communities).map(([id]) => id),
  chats: byCount(chats).map(([key]) => key),
});

export function resetVisits() {
  communities.clear();
  chats.clear();
  clearHabits();
}

dropSteps.visits = resetVisits;
