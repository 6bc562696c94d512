import { useQuery } from '@tanstack/react-query';

import { seriesQuery } from '@/core/queries/tests';

/** The series of tests that a product unlocks. */
export const useSeriesOfProduct = (communityId: string, productId: string | null) =>
  useQuery({ ...seriesQuery(communityId), staleTime: 60_000 }).data?.find(
    (series) => series.productId === productId,
  ) ?? null;
