import { queryOptions, useQuery } from '@tanstack/react-query';

import { ASSET_KEPT_MS, lookupAsset } from './lookupAsset';

export const assetQuery = (assetId: string) =>
  queryOptions({
    queryKey: ['assets', assetId],
    queryFn: () => lookupAsset(assetId),
    staleTime: ASSET_KEPT_MS,
    enabled: assetId !== '',
  });

/** What is known of a stored upload. Without an id, nothing is asked. */
export const useAsset = (assetId: string) => useQuery(assetQuery(assetId));
