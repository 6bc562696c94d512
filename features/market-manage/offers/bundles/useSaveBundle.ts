import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { NewProduct } from '@/contract/productWrites';
import { manageProductQuery, marketKey } from '@/core/queries/market';
import { useMutation } from '@/core/writes/useMutation';
import { isUnverifiedError } from '@/features/selling/sellGate';

import { changeProduct, createProduct, createProductOnce } from '../../products/productCalls';

type Bundle = Omit<NewProduct, 'kind'>;

/** What may not be sold before the creator is verified is kept as a draft; one that is out already stays as it is. */
export function useSaveBundle(communityId: string, saved?: { id: string; status: string }) {
  const client = useQueryClient();
  const [once] = useState(() => createProductOnce(communityId));

  function send(body: Bundle) {
    const change = ({ id }: { id: string }) => changeProduct(communityId, id, { ...body, priceWaits: false });
    if (saved) return change(saved);
    return once({
      create: () => createProduct(communityId, { ...body, kind: 'digital' }),
      isIt: ({ name, bundle }) => name === body.name && !!bundle,
      change,
    });
  }

  return useMutation({
    mutationFn: (body: Bundle) =>
      send(body).catch((error: unknown) => {
        if (!isUnverifiedError(error) || saved?.status === 'active') throw error;
        return send({ ...body, status: 'draft' });
      }),
    onSuccess(bundle) {
      client.setQueryData(manageProductQuery(communityId, bundle.id).queryKey, bundle);
      void client.invalidateQueries({ queryKey: marketKey(communityId) });
    },
  });
}
