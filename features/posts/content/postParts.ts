import type { GroupMessage } from '@/contract/groupMessage';

import { linkPreviewOf, postLinkOf, wordsBeside } from '@/features/cards/links/postLink';

/** What a post says, taken apart for drawing. */
export function postParts(post: GroupMessage) {
  const { payload, poll, body } = post;
  const link = postLinkOf(post);
  const text = wordsBeside(body, link);
  const heading = typeof payload?.title === 'string' ? payload.title.trim() : '';
  return {
    /** The title of a structured post, unless its words say the same. */
    title: heading === text ? '' : heading,
    text: text === poll?.question ? '' : text,
    link,
    preview: linkPreviewOf(payload),
  };
}
