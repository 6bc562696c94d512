import { useQuery } from '@tanstack/react-query';

import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { useStrings } from '@/core/locale/useStrings';
import { myOrdersFromQuery } from '@/core/queries/orders';

import { PLATFORM } from './createTicket';

/** The community that a request was begun for, where I have only what I paid for: its seller answers for that. */
export function useSellerLeft(asked: string) {
  const { help } = useStrings();
  const { all, query } = useMyCommunities();
  const isOut = query.isSuccess && asked !== PLATFORM && !all.some(({ id }) => id === asked);
  const { data, isLoading } = useQuery({ ...myOrdersFromQuery(asked), enabled: isOut });
  const paid = isOut && data?.find(({ paidAt }) => paidAt);
  return { left: paid ? { id: asked, name: paid.sellerName ?? help.toCreator } : null, isLoading };
}
