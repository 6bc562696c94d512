import { useQuery } from '@tanstack/react-query';

import type { Group } from '@/contract/group';
import { groupsQuery } from '@/core/queries/groups';
import { groupNamed } from '@/shell/niche/groupNamed';

import { hubKindPostsQuery } from './hubKindPosts';

export type KindPlace = 'recipes' | 'itineraries';

const isReadable = ({ archivedAt, membership }: Group) =>
  !archivedAt && (!membership || membership === 'active');

/** The hub keeps no recipes or itineraries of its own: they are gathered from the groups' latest messages. */
export function useHubKindPosts(
  communityId: string,
  wanted: Partial<Record<KindPlace | 'streams', boolean>>,
) {
  const wantsPosts = Boolean(wanted.recipes || wanted.itineraries);
  const wantsAny = wantsPosts || Boolean(wanted.streams);
  const {
    data: all,
    error: groupsError,
    refetch: readGroups,
  } = useQuery({ ...groupsQuery(communityId), enabled: wantsAny });
  const groups = all?.filter(isReadable) ?? [];
  const { data, error, fetchStatus, refetch } = useQuery({
    ...hubKindPostsQuery(communityId, groups),
    enabled: wantsPosts && all !== undefined,
  });
  return {
    recipes: data?.filter(({ kind }) => kind === 'recipe') ?? [],
    itineraries: data?.filter(({ kind }) => kind === 'itinerary') ?? [],
    loading: all ? !data && !error && fetchStatus !== 'idle' : wantsAny && !groupsError,
    refreshing: data !== undefined && fetchStatus === 'fetching',
    /** Why nothing at all is known. */
    error: all ? (data ? null : error) : groupsError,
    refetch: () => void (all ? refetch() : readGroups()),
    streamGroupId: wanted.streams ? (groupNamed(groups, 'stream')?.id ?? null) : null,
  };
}
