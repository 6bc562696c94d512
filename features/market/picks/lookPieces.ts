import { queryOptions } from '@tanstack/react-query';

import type { GroupFeedPage, GroupMessage } from '@/contract/groupMessage';
import { fieldsOf, listOf, numberOf, textOf } from '@/core/posts/payloadFields';
import { newestPostsQuery } from '@/core/queries/newestPosts';

/** One tagged product of a look post. */
export interface LookPiece {
  key: string;
  messageId: string;
  imageAssetId: string;
  product: string;
  url: string;
  pricePaise: number | null;
  x: number;
  y: number;
  pickId: string | null;
}

export function piecesOf({ id: messageId, payload }: Pick<GroupMessage, 'id' | 'payload'>): LookPiece[] {
  const imageAssetId = textOf(payload?.imageAssetId);
  if (payload?.type !== 'look' || !imageAssetId) return [];
  return listOf(payload.tags)
    .map(fieldsOf)
    .flatMap((tag, at) => {
      const [product, url] = [textOf(tag.product), textOf(tag.url)];
      if (!product || !url) return [];
      return {
        key: `${messageId} ${at}`,
        messageId,
        imageAssetId,
        product,
        url,
        pricePaise: numberOf(tag.pricePaise) ?? null,
        x: numberOf(tag.x) ?? 0.5,
        y: numberOf(tag.y) ?? 0.5,
        pickId: textOf(tag.pickId) ?? null,
      };
    });
}

/** One function for all draws, so that the pieces are picked only from a new answer. */
const piecesAmong = ({ messages }: GroupFeedPage) => messages.flatMap(piecesOf);

/** The pieces of the looks among a group's newest posts. */
export const lookPiecesQuery = (communityId: string, groupId: string) =>
  queryOptions({ ...newestPostsQuery(communityId, groupId, 100, ['look']), select: piecesAmong });
