import { challengesOf } from '../challenges/storedChallenges';
import { isIn } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';

const WEEK_MS = 7 * 86_400_000;

/** Who wrote or reacted since then. */
export function activeSince({ groups }: StoredCommunity, since: string, until = '~') {
  const said = groups
    .flatMap(({ messages }) => messages)
    .filter(({ createdAt }) => createdAt >= since && createdAt < until);
  return new Set(
    said.flatMap(({ authorId, reactions }) => [authorId, ...reactions.flatMap(({ personIds }) => personIds)]),
  );
}

/** The share of members who wrote, reacted or checked in to a challenge in the last seven days. */
export function activeWeeklyPercent(community: StoredCommunity) {
  const since = new Date(Date.now() - WEEK_MS).toISOString();
  const checkins = challengesOf(community).flatMap((challenge) => challenge.checkins);
  const active = activeSince(community, since);
  for (const { personId, createdAt } of checkins) if (createdAt >= since) active.add(personId);
  return Math.min(100, Math.round((100 * active.size) / Math.max(1, community.members.filter(isIn).length)));
}
