import { queryOptions } from '@tanstack/react-query';

import type { PublicCommunityPage } from '@/contract/join';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

export const publicCommunityKey = (handle: string) =>
  typedKey<PublicCommunityPage>('public-community', handle);

/** What anyone sees of a community, by its handle or id. */
export const fetchPublicCommunity = (handle: string) =>
  answerOf(api.GET('/v1/communities/handle/{handle}', { params: { path: { handle } } }));

export const publicCommunityQuery = (handle: string) =>
  queryOptions({
    queryKey: publicCommunityKey(handle),
    queryFn: () => fetchPublicCommunity(handle),
    staleTime: 60_000,
  });

export const publicCreatorQuery = (handle: string | undefined) =>
  queryOptions({
    queryKey: ['public-creator', handle ?? ''],
    queryFn: () =>
      answerOf(api.GET('/v1/public/creators/{handle}', { params: { path: { handle: handle! } } })),
    staleTime: 60_000,
    enabled: !!handle,
  });
