import { useQueries, useQuery, useQueryClient, type UseQueryResult } from '@tanstack/react-query';

import type { Group } from '@/contract/group';
import { groupsQuery } from '@/core/queries/groups';
import { myGroupsQuery } from '@/core/queries/myGroups';
import { useFallbackPoll } from '@/core/realtime/polling';
import { useAuth } from '@/core/session/useAuth';

type GroupsById = Readonly<Record<string, Group[] | undefined>>;

const combine = (ids: readonly string[]) => (reads: UseQueryResult<Group[]>[]) => ({
  byId: Object.fromEntries(ids.map((id, at) => [id, reads[at]?.data])) as GroupsById,
  loading: reads.some(({ data, isFetching }) => !data && isFetching),
  failed: reads.find(({ data, error }) => !data && error),
});

/** The groups of several communities. One call brings them all; only what it left out is asked for by itself. */
export function useGroupsOf(ids: readonly string[]) {
  const client = useQueryClient();
  const signedIn = useAuth((auth) => auth.status === 'signedIn');
  const all = useQuery({
    ...myGroupsQuery(client),
    enabled: signedIn && ids.length > 0,
    refetchInterval: useFallbackPoll(120_000),
  });
  const each = useQueries({
    queries: ids.map((id) => ({
      ...groupsQuery(id),
      staleTime: Infinity,
      // The answer from before this start doesn't bring the lists: the fresh one does.
      enabled: all.isFetched && !all.isFetching,
    })),
    combine: combine(ids),
  });
  return {
    byId: each.byId,
    loading: each.loading || (all.data === undefined && all.isFetching),
    error: each.failed?.error ?? null,
    refetch: all.refetch,
  };
}
