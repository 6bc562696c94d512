import { useQuery } from '@tanstack/react-query';

import { groupsQuery } from '@/core/queries/groups';

import { useIsTeam } from './useIsTeam';

/** The community's groups, and those whose posts this person may read: only the team reads without joining. */
export function useReadableGroups(communityId: string, enabled: boolean) {
  const groups = useQuery({ ...groupsQuery(communityId), staleTime: 60_000, enabled });
  const isTeam = useIsTeam(communityId);
  const readable = (groups.data ?? []).filter(
    ({ archivedAt, membership }) => !archivedAt && (isTeam || membership === 'active'),
  );
  return { groups, readable };
}
