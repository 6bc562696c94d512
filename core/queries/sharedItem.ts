import { queryOptions } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

/** A thing of a community, as people meet it behind a link. */
export const sharedItemQuery = (slug: string, id: string, handle?: string) =>
  queryOptions({
    queryKey: typedKey('me', 'items', slug, id, ...(handle ? [handle] : [])),
    queryFn: () =>
      answerOf(api.GET('/v1/me/items/{slug}/{id}', { params: { path: { slug, id }, query: { handle } } })),
    staleTime: 60_000,
  });
