import { keepPreviousData, useQuery } from '@tanstack/react-query';

import type { MineSearchKind } from '@/contract/mineSearch';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

export interface MineSearchAuthor {
  membershipId: string;
  communityId: string;
  name: string;
}

/** Posts, groups and people of my communities; with an author, that member's posts. */
export function useMineSearch(
  term: string,
  kind: MineSearchKind,
  communityId?: string,
  author?: MineSearchAuthor,
  enabled = true,
) {
  const query = author
    ? { q: '', kind: 'posts' as const, communityId: author.communityId, authorId: author.membershipId }
    : { q: term, kind, ...(communityId && { communityId }) };
  return useQuery({
    queryKey: typedKey('me', 'search', query.q, kind, communityId ?? null, author?.membershipId ?? null),
    queryFn: () => answerOf(api.GET('/v1/me/search', { params: { query } })),
    enabled: enabled && Boolean(term || author),
    staleTime: 60_000,
    placeholderData: keepPreviousData,
    meta: { persist: false },
  });
}
