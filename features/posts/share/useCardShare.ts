/*
 * Picks how a post is shared and returns a function that does it, or null while there is none. The
 * choices are tried in order, and each lookup is held back until the earlier choice has dropped
 * out. As the data arrives over several renders, the result can go from null to a function, so
 * callers should read it anew each time.
 */
import { useQuery } from '@tanstack/react-query';

import { isItemSlug } from '@/auth/links/itemKinds';
import type { GroupMessage } from '@/contract/groupMessage';
import { WEB_URL } from '@/core/api/webUrl';
import { useCommunity } from '@/core/communities/useCommunity';
import { useStrings } from '@/core/locale/useStrings';
import { memberPostShare } from '@/features/share/itemShareRequest';
import { offerShareSlug } from '@/features/share/offerShareSlug';
import { openShare } from '@/features/share/openShare';
import { sharedItemQuery } from '@/core/queries/sharedItem';
import { useShareItem } from '@/features/share/useShareItem';

import { itemOfPost, type PostItem } from './itemOfPost';
import { usePostShare } from './usePostShare';

const slugOf = ({ kind }: PostItem) => offerShareSlug(kind) ?? (isItemSlug(kind) ? kind : null);

/** Shares a post: its own page, else what it is about, else its community with the post's first line. */
export function useCardShare(communityId: string, groupId: string, post: GroupMessage | null | undefined) {
  const { shareNL } = useStrings();
  const own = usePostShare(communityId, groupId, post);
  const item = own || !post ? null : itemOfPost(post);
  const slug = item?.id ? slugOf(item) : null;
  const { data: shared } = useQuery({
    ...sharedItemQuery(slug ?? '', item?.id ?? ''),
    enabled: slug !== null,
    retry: false,
  });
  const shareItem = useShareItem(slug ? communityId : null);
  const { data: community } = useCommunity(post && !own && !slug ? communityId : null);

  if (!post) return null;
  if (own) return own;
  if (slug && item) {
    // The item needs to be open to all and have a title. Otherwise the result is null, with no
    // fall back to the community, because a slug has already settled the choice.
    const title = shared?.forAll && shared.title;
    return title && shareItem ? () => shareItem({ slug, id: item.id, title }) : null;
  }
  if (!community) return null;
  const labels = { post: shareNL.kinds.post, message: shareNL.postMessage };
  // Reached only when the post has neither a page of its own nor an item with a slug.
  return () => openShare(memberPostShare(post, community, labels, WEB_URL));
}
