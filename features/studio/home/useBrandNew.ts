import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { communityQuery } from '@/core/queries/community';
import { earningsQuery } from '@/core/queries/earnings';
import { manageProductsQuery } from '@/core/queries/market';
import { verificationQuery } from '@/core/queries/me';

const NEW_MS = 14 * 86_400_000;

/** What the creator of a new community has done already. Null from the first sale on, and after two weeks. */
export function useBrandNew(communityId: string, isCreator: boolean) {
  const [now] = useState(Date.now);
  const createdAt = useQuery({ ...communityQuery(communityId), enabled: isCreator }).data?.createdAt;
  const isYoung = isCreator && createdAt !== undefined && now - Date.parse(createdAt) < NEW_MS;
  const earnings = useQuery({ ...earningsQuery(communityId), enabled: isCreator }).data;
  const products = useQuery({
    ...manageProductsQuery(communityId),
    enabled: isYoung,
    staleTime: 60_000,
  }).data;
  const verification = useQuery({ ...verificationQuery(), enabled: isYoung }).data;
  if (!isYoung || !earnings || earnings.salesLast30Paise > 0) return null;
  return {
    createdAt,
    verified: verification?.status === 'verified',
    hasAccount: earnings.payoutAccount !== null,
    hasProduct: Boolean(products?.products.some(({ status }) => status !== 'archived')),
  };
}
