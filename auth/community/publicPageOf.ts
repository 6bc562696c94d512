import { queryOptions } from '@tanstack/react-query';

import type { PublicCommunityPage } from '@/contract/join';
import { ApiError } from '@/core/api/ApiError';

import { fetchPublicCommunity, publicCreatorQuery } from './publicCommunity';

/** The public page behind a handle: of a community, or of a creator's first one. */
export const publicPageOf = (handle: string) =>
  queryOptions({
    queryKey: ['public-community', 'of-link', handle],
    staleTime: 60_000,
    retry: false,
    queryFn: async ({ client }): Promise<PublicCommunityPage | null> => {
      try {
        return await fetchPublicCommunity(handle);
      } catch (error) {
        if (!(error instanceof ApiError) || error.status !== 404) throw error;
      }
      const creator = await client.fetchQuery(publicCreatorQuery(handle));
      const own = creator.communities[0];
      return own ? fetchPublicCommunity(own.handle) : null;
    },
  });
