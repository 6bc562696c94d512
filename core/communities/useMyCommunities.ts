import { useQuery } from '@tanstack/react-query';

import type { MyCommunitiesPayload } from '@/contract/community';
import { shareRows } from '@/core/cache/shareRows';
import { myCommunitiesQuery } from '@/core/queries/myCommunities';
import { useFallbackPoll } from '@/core/realtime/polling';
import { useAuth } from '@/core/session/useAuth';

import { isMembership, mergeCommunities, shellRoleOf } from './mergeCommunities';
import type { MyCommunity } from './MyCommunity';

const NONE: MyCommunitiesPayload = {};
let merged = { from: NONE, all: mergeCommunities(NONE) };

/** Most of the app reads this list: all readers get the same record of a community until something in it changes. */
function allOf(mine: MyCommunitiesPayload): MyCommunity[] {
  const { from } = merged;
  const isSame =
    from.running === mine.running && from.joined === mine.joined && from.staffing === mine.staffing;
  if (!isSame) merged = { from: mine, all: shareRows(merged.all, mergeCommunities(mine)) as MyCommunity[] };
  return merged.all;
}

function useRead() {
  const signedIn = useAuth((auth) => auth.status === 'signedIn');
  return useQuery({ ...myCommunitiesQuery(), enabled: signedIn, refetchInterval: useFallbackPoll() });
}

/** All communities that the signed-in person runs, belongs to or works for. */
export function useMyCommunities() {
  const query = useRead();
  return { query, all: allOf(query.data ?? NONE) };
}

/** Whether the person has joined the community. Running it or working for it does not count. */
export function useIsMember(communityId: string | null | undefined) {
  const { data } = useRead();
  return Boolean(
    communityId && data?.joined?.some((entry) => entry.id === communityId && isMembership(entry)),
  );
}

/** Whether the person has no part in the community: they never joined it, left it or were removed. */
export function useIsOutsider(communityId: string) {
  const { all, query } = useMyCommunities();
  return query.isSuccess && !query.isFetching && !all.some(({ id }) => id === communityId);
}

/** Whether the team has put the person out: it hears nothing of theirs any more. */
export function useIsPutOut(communityId: string) {
  const status = useRead().data?.joined?.find(({ id }) => id === communityId)?.status;
  return status === 'banned' || status === 'removed';
}

export const useShellRole = () => shellRoleOf(useMyCommunities().all);
