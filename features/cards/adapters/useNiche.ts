/*
 * Reads a community's niche; without an id nothing is fetched, and the answer is null and not
 * pending.
 */
import { useQuery } from '@tanstack/react-query';

import { communityQuery } from '@/core/queries/community';

export function useNiche(communityId: string | null | undefined) {
  const enabled = Boolean(communityId);
  const { data, isPending } = useQuery({ ...communityQuery(communityId ?? ''), enabled });
  return { niche: data?.niche ?? null, pending: enabled && isPending };
}
