import { useQuery } from '@tanstack/react-query';

import { marketProductQuery } from '@/core/queries/market';

import { useHubCommunityId } from '../../kit/useHubCreator';

/** The product behind an offer; nothing while it is read, or when it cannot be. */
export function useShopProduct({ id }: { id?: string | null }) {
  const communityId = useHubCommunityId();
  return useQuery({
    ...marketProductQuery(communityId ?? '', id ?? ''),
    enabled: Boolean(communityId && id),
    staleTime: 60_000,
  }).data;
}
