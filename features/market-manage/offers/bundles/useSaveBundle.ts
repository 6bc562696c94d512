import { useMutation, useQueryClient } from '@tanstack/react-query';

import type { NewProduct } from '@/contract/productWrites';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { manageProductQuery, marketKey } from '@/core/queries/market';
import { isUnverifiedError } from '@/features/selling/sellGate';

type Bundle = Omit<NewProduct, 'kind'>;

const send = (communityId: string, productId: string | undefined, body: Bundle) =>
  answerOf(
    productId
      ? api.PATCH('/v1/communities/{communityId}/market/manage/products/{productId}', {
          params: { path: { communityId, productId } },
          body,
        })
      : api.POST('/v1/communities/{communityId}/market/manage/products', {
          params: { path: { communityId } },
          body: { ...body, kind: 'digital' },
        }),
  );

/** What may not be sold before the creator is verified is kept as a draft; one that is out already stays as it is. */
export function useSaveBundle(communityId: string, saved?: { id: string; status: string }) {
  const client = useQueryClient();
  return useMutation({
    mutationFn: (body: Bundle) =>
      send(communityId, saved?.id, body).catch((error: unknown) => {
        if (!isUnverifiedError(error) || saved?.status === 'active') throw error;
        return send(communityId, saved?.id, { ...body, status: 'draft' });
      }),
    onSuccess(bundle) {
      client.setQueryData(manageProductQuery(communityId, bundle.id).queryKey, bundle);
      void client.invalidateQueries({ queryKey: marketKey(communityId) });
    },
  });
}
