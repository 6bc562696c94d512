/*
 * Fetches the groups of a community and then the feeds of the first few, telling the caller how
 * far it is. The groups have to come first, because the feeds are chosen from them. The shelf and
 * the pictures are started but not waited for, so they don't count as progress.
 */
import type { QueryClient } from '@tanstack/react-query';

import { accountNow } from '@/core/cache/sessionOwner';
import { openShelf } from '@/core/cache/shelves';
import { groupFeedQuery } from '@/core/queries/groupFeed';
import { groupsQuery } from '@/core/queries/groups';
import { prefetchImg } from '@/kit/pictures/prefetchImg';
import { publicAssetUrl } from '@/media/publicAssetUrl';

const MOST_FEEDS = 3;

interface Preparation {
  /** Saves data: pictures of covers and the feeds are left out. */
  saver: boolean;
  onProgress: (progress: { done: number; total: number }) => void;
}

/** Fetches what a community opens with. Never fails: the screens fetch for themselves what is missing. */
export async function prepareCommunity(
  client: QueryClient,
  { id, avatarKey, coverKey }: { id: string; avatarKey?: string | null; coverKey?: string | null },
  { saver, onProgress }: Preparation,
) {
  prefetchImg(publicAssetUrl(avatarKey), { w: 56, h: 56 });
  const account = accountNow();
  if (account) void openShelf(client, id, account);
  if (!saver) prefetchImg(publicAssetUrl(coverKey), { w: 400 });

  // A first guess, since the groups are not known yet. It is corrected below: with one group to
  // read, the calls go 0/4, 1/4, 1/2, 2/2.
  const total = saver ? 1 : 1 + MOST_FEEDS;
  onProgress({ done: 0, total });
  // Groups younger than 30 seconds come from the cache. A failure becomes an empty list, so the
  // progress still reaches its end.
  const groups = await client.fetchQuery({ ...groupsQuery(id), staleTime: 30_000 }).catch(() => []);
  onProgress({ done: 1, total });
  if (saver) return;

  const taken = groups
    .filter((group) => group.membership === 'active' && !group.archivedAt)
    .slice(0, MOST_FEEDS);
  let done = 1;
  const progress = () => onProgress({ done, total: 1 + taken.length });
  progress();
  await Promise.all(
    taken.map(async (group) => {
      // prefetchInfiniteQuery swallows errors, so a feed that fails still counts as done and does
      // not reject the whole.
      await client.prefetchInfiniteQuery(groupFeedQuery(id, group.id));
      done += 1;
      progress();
    }),
  );
}
