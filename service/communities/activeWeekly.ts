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

/** The share of members who took part in the last seven days. */
export const activeWeeklyPercent = (community: StoredCommunity) =>
  Math.min(
    100,
    Math.round(
      (100 * activeSince(community, new Date(Date.now() - WEEK_MS).toISOString()).size) /
        Math.max(1, community.members.filter(isIn).length),
    ),
  );
