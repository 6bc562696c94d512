/*
 * Returns a function that shares a message as plain text, or as a quote with a link when it has a
 * parent.
 */
import type { GroupMessage } from '@/contract/groupMessage';
import { itemShareUrl } from '@/auth/links/itemShareUrl';
import { WEB_URL } from '@/core/api/webUrl';
import { useCommunity } from '@/core/communities/useCommunity';
import { postLine } from '@/core/posts/postLine';
import { shareOrCopy } from '@/media/sharing/shareOrCopy';

/** Shares what a message says; a comment is quoted, with a link to its post. */
export function useShareWords(communityId: string) {
  const handle = useCommunity(communityId).data?.handle;
  return (message: GroupMessage) => {
    const text = postLine(message);
    const { parentId: id } = message;
    if (!id) return shareOrCopy({ message: text });
    // The link leads to the parent post, not to the comment. Until the community's handle is
    // known, the quote goes out without one.
    const url = handle ? itemShareUrl({ webUrl: WEB_URL, handle, slug: 'post', id }) : undefined;
    return shareOrCopy({ message: `“${text}”`, url });
  };
}
