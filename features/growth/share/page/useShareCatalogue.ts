/*
 * Runs one query per kind and merges the answers into a single list that grows as they arrive.
 * Each kind is cached under its own key, so one that fails does not hold back the others.
 */
import { useQueries, type UseQueryResult } from '@tanstack/react-query';

import { typedKey } from '@/core/cache/typedKey';
import { useMay } from '@/core/communities/useMay';
import { useStrings } from '@/core/locale/useStrings';

import { CATALOGUE_KINDS, type CatalogueItem, catalogueReads, type CatalogueWords } from './catalogue';

/**
 * Kept outside the hook so that the function stays the same between renders. Pending turns false
 * as soon as one kind has settled, not when all have.
 */
const combine = (reads: UseQueryResult<CatalogueItem[]>[]) => ({
  items: reads.flatMap(({ data }) => data ?? []),
  pending: reads.every(({ isPending }) => isPending),
});

/** All that a community can share, as the lists arrive. A kind that cannot be read is left out. */
export function useShareCatalogue(communityId: string | null | undefined, words: CatalogueWords) {
  const { courses } = useStrings();
  const managesProducts = useMay(communityId)('products.manage');
  // The empty id is never sent, because the queries stay disabled without a community.
  const reads = catalogueReads(communityId ?? '', words, { courses, managesProducts });
  return useQueries({
    queries: CATALOGUE_KINDS.map((kind) => ({
      queryKey: typedKey('share-catalogue', communityId, kind),
      queryFn: async (): Promise<CatalogueItem[]> => (await reads[kind]()).map((item) => ({ ...item, kind })),
      enabled: !!communityId,
      staleTime: 60_000,
      retry: false,
    })),
    combine,
  });
}
