import type { SavedItem } from '@/contract/saves';
import { toHref } from '@/shell/toHref';

const REELS = '/(app)/(tabs)/reels';

/** Where a saved thing is read, played or bought; null when nothing is known of its place. */
export function savedHref({ kind, id, communityId, groupId }: SavedItem) {
  const home = `/(app)/community/${communityId}`;
  if (kind === 'reel')
    return toHref(`${REELS}?reelId=${id}${communityId ? `&communityId=${communityId}` : ''}`);
  if (!communityId) return null;
  if (kind === 'message' && groupId) return toHref(`${home}/groups/${groupId}/post/${id}`);
  if (kind === 'product') return toHref(`${home}/market/products/${id}`);
  return toHref(kind === 'consult' ? `${home}/consult/${id}` : REELS);
}
