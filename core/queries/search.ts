/*
 * Searches public communities by text and niche, up to 50 at once; empty filters are not sent, and
 * only a search without text is marked to persist.
 */
import { queryOptions } from '@tanstack/react-query';

import type { NicheKey } from '@/contract/niche';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';

/** Communities that everybody may find. */
export const findQuery = (q: string, niche?: NicheKey) =>
  queryOptions({
    queryKey: ['public', 'search', q, niche],
    queryFn: () =>
      answerOf(
        api.GET('/v1/public/search', {
          params: { query: { ...(q && { q }), ...(niche && { niche }), limit: 50 } },
        }),
      ),
    staleTime: 300_000,
    meta: { persist: q === '' },
  });
