import type { GroupMessage } from '@/contract/groupMessage';
import { WEB_URL } from '@/core/api/webUrl';
import { postKind } from '@/core/posts/postKinds';

import { lateBody } from '../lateBody';
import type { CardPlace, PostBody } from '../PostBody';
import { hubLinkOf } from './hubLinkOf';
import { parseHubLink } from './parseHubLink';
import { linkPreviewOf, postLinkOf } from './postLink';
import { v7aLinkOf } from './v7aLinkOf';
import { v7cBLinkOf } from './v7cBLinkOf';

const WEB_HOST = URL.canParse(WEB_URL) ? new URL(WEB_URL).host : null;

/** The link of a post that may become a card. Some paths are known to two readers: the first holds. */
export function cardLinkOf(post: GroupMessage, place: CardPlace) {
  const url = postKind(post.kind).plain ? postLinkOf(post) : null;
  if (!url) return null;
  const hub = hubLinkOf(url);
  if (hub) return { url, hub };
  const item = v7cBLinkOf(url, WEB_URL) ?? v7aLinkOf(url);
  if (item) return { url, item };
  const parsed = parseHubLink(url, WEB_HOST);
  const reel = parsed?.t === 'handle' && new URL(url).searchParams.get('reel');
  if (reel) return { url, item: { slug: 'reel' as const, id: reel, handle: parsed.handle.toLowerCase() } };
  // In a chat, other people's pages stay inside the bubble.
  const staysPlain =
    parsed?.t === 'web' && (place === 'chat' || !(parsed.youtube || linkPreviewOf(post.payload)));
  return parsed && !staysPlain ? { url, parsed } : null;
}

export const linkBody: PostBody = {
  takes: (post, place) => cardLinkOf(post, place) !== null,
  Body: lateBody(async () => (await import('./LinkPost')).LinkPost),
  ownFrame: true,
  rowKind: 'link',
};
