import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { manageProductQuery } from '@/core/queries/market';

/** A form starts from today's product: one saved days ago would write its old words and price back. */
export function useOpenedProduct(communityId: string, productId: string) {
  const query = useQuery({
    ...manageProductQuery(communityId, productId),
    refetchOnMount: 'always',
    networkMode: 'always',
  });
  const [opened, setOpened] = useState(false);
  if (!opened && query.isSuccess && query.isFetchedAfterMount) setOpened(true);
  return { product: opened ? query.data : undefined, error: query.error, retry: () => void query.refetch() };
}
