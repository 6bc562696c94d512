import type { QueryClient } from '@tanstack/react-query';

import { isRecord } from '@/core/cache/cachedLists';
import { editAnswer, patchItem } from '@/core/cache/listEdits';

interface Counted {
  id: string;
  commentCount?: number;
}

/** Moves the comment count of a post wherever it is cached: in lists, and as a record of its own. */
export function bumpCommentCount(client: QueryClient, postId: string, delta: number) {
  const bump = <T extends Counted>(post: T): T =>
    typeof post.commentCount === 'number'
      ? { ...post, commentCount: Math.max(0, post.commentCount + delta) }
      : post;
  patchItem<Counted>(client, [], postId, bump);
  for (const { queryKey, state } of client.getQueryCache().getAll()) {
    if (isRecord(state.data) && state.data.id === postId) editAnswer<Counted>(client, queryKey, bump);
  }
}
