import { useQueries } from '@tanstack/react-query';

import type { Group } from '@/contract/group';
import { photoWallQuery } from '@/core/queries/photoWall';

/** Each photo that is drawn is fetched, also those far below. */
export const AT_FIRST = 30;

/** Members see the walls of groups they are in; the team those of all. Channels have none. */
export const photoGroups = (groups: readonly Group[], isStaff: boolean) =>
  groups.filter(
    ({ type, archivedAt, membership }) =>
      type !== 'broadcast' && !archivedAt && (isStaff || membership === 'active'),
  );

/** The walls of these groups, and the one in front: that which was picked, else where photos wait, else where some are. */
export function useWalls(communityId: string, groups: readonly Group[], picked?: string) {
  const walls = useQueries({ queries: groups.map(({ id }) => photoWallQuery(communityId, id)) });
  const waiting = walls.map(({ data }) => data?.pendingCount ?? 0);
  const at = [
    groups.findIndex(({ id }) => id === picked),
    waiting.findIndex((count) => count > 0),
    walls.findIndex(({ data }) => data?.photos.length),
    0,
  ].find((place) => place >= 0)!;
  return { waiting, group: groups[at], wall: walls[at], waits: waiting[at] ?? 0 };
}
