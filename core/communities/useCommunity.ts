import { useQuery } from '@tanstack/react-query';

import { communityQuery } from '@/core/queries/community';

export const useCommunity = (communityId?: string | null) =>
  useQuery({ ...communityQuery(communityId ?? ''), staleTime: 60_000, enabled: Boolean(communityId) });
