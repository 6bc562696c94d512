import { useQueries } from '@tanstack/react-query';

import type { NicheKey } from '@/contract/niche';
import { useMemberPicks } from '@/core/communities/useMemberPicks';

import { useGroups } from '../marketReads';
import { postsLooks } from '../nicheShop';
import { lookPiecesQuery } from './lookPieces';

/**
 * How much the page of picks lists; undefined until that is known. The pieces of looks are read group by group, so they
 * count only where there is nothing else.
 */
export function usePicksCount(communityId: string, niche: NicheKey | null | undefined) {
  const { data } = useMemberPicks(communityId);
  const listed = data && data.picks.length + data.deals.length + data.comparisons.length;
  const needsLooks = listed === 0 && postsLooks(niche);
  const groups = (useGroups(communityId).data ?? []).filter(
    ({ archivedAt, membership }) => !archivedAt && (!membership || membership === 'active'),
  );
  const looks = useQueries({
    queries: needsLooks ? groups.map(({ id }) => lookPiecesQuery(communityId, id)) : [],
  });
  if (!needsLooks) return listed;
  const pieces = looks.reduce((sum, { data: found }) => sum + (found?.length ?? 0), 0);
  return pieces > 0 || !looks.some(({ isLoading }) => isLoading) ? pieces : undefined;
}
