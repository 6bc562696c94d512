/*
 * Decides how a shared item is met and which page shows it, trying the given path before the page
 * patterns.
 */
import type { SharedItem } from '@/contract/join';

import { itemHref } from './itemHref';

type Opened = Pick<SharedItem, 'slug' | 'id' | 'appPath'> & { community: { id: string } };

/** Where a person goes who opens a shared item. */
export function sharedItemLanding({
  viewer,
  community,
}: {
  viewer: Pick<SharedItem['viewer'], 'action'>;
  community: { isFree: boolean };
}) {
  if (viewer.action === 'open') return 'open';
  // "none" stays on the item page even where the community is free: nothing may be joined unasked.
  return viewer.action !== 'none' && community.isFree ? 'auto-join' : 'item-page';
}

/** The item's own page in the app. */
export function sharedItemRoute({ slug, id, appPath, community }: Opened) {
  // Matches only a path that ends at the group.
  if ((slug === 'post' || slug === 'job') && /^\/community\/[^/]+\/groups\/[^/?#]+$/.test(appPath))
    return `${appPath}/post/${encodeURIComponent(id)}`;
  if (/^\/(community\/|reels)/.test(appPath)) return appPath;
  return itemHref(slug, id, community.id) ?? appPath;
}
