/*
 * Gathers a community's recipe and itinerary posts through two cached queries that both wait for
 * the list of groups. The first reads the newest posts of each readable group; the second, only
 * for a page that lists everything, reads them all and then takes the first one's place.
 */
import { useQuery } from '@tanstack/react-query';

import { useReadableGroups } from '@/core/communities/useReadableGroups';
import { groupNamed } from '@/shell/niche/groupNamed';

import { hubKindPostsQuery, NEWEST } from './hubKindPosts';

export type KindPlace = 'recipes' | 'itineraries';

/**
 * The hub keeps no recipes or itineraries of its own: they are gathered from the groups' latest messages, and for a page
 * that lists them from all.
 */
export function useHubKindPosts(
  communityId: string,
  wanted: Partial<Record<KindPlace | 'streams', boolean>>,
  isWhole = false,
) {
  const wantsPosts = Boolean(wanted.recipes || wanted.itineraries);
  const wantsAny = wantsPosts || Boolean(wanted.streams);
  const { groups: list, readable } = useReadableGroups(communityId, wantsAny);
  const { data: all, error: groupsError, refetch: readGroups } = list;
  const {
    data: newest,
    error,
    fetchStatus,
    refetch,
  } = useQuery({
    ...hubKindPostsQuery(communityId, readable),
    enabled: wantsPosts && all !== undefined,
  });
  // The posts of all groups are summed: 60 and 50 set off the whole read though neither group has
  // a hundred, while 60 and 39 do not.
  const hasOlder = isWhole && (newest?.length ?? 0) >= NEWEST;
  const { data: whole, refetch: readWhole } = useQuery({
    ...hubKindPostsQuery(communityId, readable, true),
    enabled: hasOlder,
  });
  // Until the whole read has answered, or if it never does, the newest posts stay on show.
  const data = (hasOlder && whole) || newest;
  return {
    recipes: data?.filter(({ kind }) => kind === 'recipe') ?? [],
    itineraries: data?.filter(({ kind }) => kind === 'itinerary') ?? [],
    loading: all ? !data && !error && fetchStatus !== 'idle' : wantsAny && !groupsError,
    refreshing: data !== undefined && fetchStatus === 'fetching',
    /** Why nothing at all is known. */
    error: all ? (data ? null : error) : groupsError,
    // Without groups only their list can be read again; the posts follow by themselves once it is
    // there.
    refetch() {
      void (all ? refetch() : readGroups());
      if (hasOlder) void readWhole();
    },
    streamGroupId: wanted.streams
      ? (groupNamed(all?.filter(({ membership }) => membership !== 'pending') ?? [], 'stream')?.id ?? null)
      : null,
  };
}
