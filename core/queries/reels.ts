/*
 * Describes the reads of reels as cached queries: one feed page, an endless feed, a capped full
 * list, and the reels of the team, single reels, providers and comments. The feed reads go through
 * one page reader and keep their entries below `reels`, `feed`. An edit of one reel therefore goes
 * to that prefix and to the reel's own entry.
 */
import { infiniteQueryOptions, type QueryClient, queryOptions } from '@tanstack/react-query';

import type { Reel, ReelSort } from '@/contract/reels';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { editAnswer, patchItem } from '@/core/cache/listEdits';
import { typedKey } from '@/core/cache/typedKey';

/**
 * Bounds the loop of `allReelsQuery`, so a long feed costs ten requests at most.
 */
const MOST_PAGES = 10;

/**
 * The default sort adds nothing to a key: 'newest' gives `[]`, 'watched' gives `['watched']`.
 */
const sortPart = (sort: ReelSort) => (sort === 'watched' ? [sort] : []);

/**
 * An absent community, the default sort and an empty cursor are left out of the request instead of
 * being sent as null.
 */
function readFeedPage(communityId: string | null | undefined, sort: ReelSort, cursor?: string | null) {
  const query = {
    ...(communityId && { communityId }),
    ...(sort === 'watched' && { sort }),
    ...(cursor && { cursor }),
  };
  return answerOf(api.GET('/v1/reels/feed', { params: { query } }));
}

/** The first page; without a community, of all of mine. */
export const reelsFeedQuery = (communityId?: string | null, sort: ReelSort = 'newest') =>
  queryOptions({
    queryKey: ['reels', 'feed', communityId ?? null, ...sortPart(sort)],
    queryFn: () => readFeedPage(communityId, sort),
  });

/** Page after page, for watching. */
export const reelPagesQuery = (communityId?: string | null) =>
  infiniteQueryOptions({
    queryKey: ['reels', 'feed', communityId ?? null, 'pages'],
    queryFn: ({ pageParam }) => readFeedPage(communityId, 'newest', pageParam),
    initialPageParam: null as string | null,
    // A null or empty cursor becomes undefined, which tells the infinite query that there is no
    // further page.
    getNextPageParam: ({ nextCursor }) => nextCursor || undefined,
  });

/** Changes a reel wherever it is cached. */
export function patchReel(client: QueryClient, reelId: string, edit: (reel: Reel) => Reel) {
  patchItem<Reel>(client, ['reels', 'feed'], reelId, edit);
  // The single reel is cached outside the feed prefix, so it needs an edit of its own.
  editAnswer(client, reelQuery(reelId).queryKey, edit);
}

/**
 * Follows the cursors one request after another, since each page names the next, and joins the
 * pages into one list.
 */
export const allReelsQuery = (communityId: string, sort: ReelSort = 'newest') =>
  queryOptions({
    queryKey: ['reels', 'feed', communityId, 'all', ...sortPart(sort)],
    queryFn: async () => {
      const reels: Reel[] = [];
      let cursor: string | null | undefined;
      for (let pages = 0; pages < MOST_PAGES; pages += 1) {
        const page = await readFeedPage(communityId, sort, cursor);
        reels.push(...page.reels);
        cursor = page.nextCursor;
        if (!cursor) break;
      }
      // `more` is true only if the tenth page still gave a cursor; a feed that ends on page three
      // leaves the loop early with false.
      return { reels, more: Boolean(cursor) };
    },
  });

/** In every status, for the team. */
export const creatorReelsQuery = (communityId: string) =>
  queryOptions({
    queryKey: typedKey('communities', communityId, 'reels'),
    queryFn: () =>
      answerOf(api.GET('/v1/communities/{communityId}/reels', { params: { path: { communityId } } })),
  });

export const reelProvidersQuery = (communityId: string) =>
  queryOptions({
    queryKey: typedKey('communities', communityId, 'reels', 'providers'),
    queryFn: () =>
      answerOf(
        api.GET('/v1/communities/{communityId}/reels/providers', { params: { path: { communityId } } }),
      ),
    staleTime: 600_000,
  });

export const reelQuery = (reelId: string) =>
  queryOptions({
    queryKey: ['reels', reelId],
    queryFn: () => answerOf(api.GET('/v1/reels/{reelId}', { params: { path: { reelId } } })),
  });

export const reelCommentsQuery = (reelId: string) =>
  queryOptions({
    queryKey: ['reels', reelId, 'comments'],
    queryFn: async () =>
      (await answerOf(api.GET('/v1/reels/{reelId}/comments', { params: { path: { reelId } } }))).comments,
  });
