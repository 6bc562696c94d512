import { queryOptions } from '@tanstack/react-query';

import type { GroupMessage } from '@/contract/groupMessage';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { fieldsOf, listOf, numberOf, textOf } from '@/core/posts/payloadFields';
import { marketKey } from '@/core/queries/market';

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

/** The pieces of the looks among a group's newest posts. */
export const lookPiecesQuery = (communityId: string, groupId: string) =>
  queryOptions({
    queryKey: marketKey(communityId, 'look-pieces', groupId),
    queryFn: async () => {
      const params = { path: { communityId, groupId }, query: { limit: 100 } };
      const page = await answerOf(
        api.GET('/v1/communities/{communityId}/groups/{groupId}/messages', { params }),
      );
      return page.messages.flatMap(piecesOf);
    },
    staleTime: 60_000,
  });
