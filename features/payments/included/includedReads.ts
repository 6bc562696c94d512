import { useQuery } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';
import { includedGroupsQuery } from '@/features/selling/includedGroups';

export interface Bought {
  orderId?: string | null;
  productId?: string | null;
}

export const useProductIncludedGroups = (communityId: string, productId: string) =>
  useQuery({ ...includedGroupsQuery(communityId, productId), enabled: productId !== '' });

/** The server lets a buyer in a moment after the payment, so an empty answer is asked again a few times. */
export function useMyIncludedGroups({ orderId, productId }: Bought) {
  const query = orderId ? { orderId } : { productId: productId ?? undefined };
  return useQuery({
    queryKey: typedKey('me', 'included-groups', query.orderId ?? null, query.productId ?? null),
    queryFn: async () => (await answerOf(api.GET('/v1/me/included-groups', { params: { query } }))).groups,
    enabled: Boolean(orderId || productId),
    refetchInterval: ({ state }) => (!state.data?.length && state.dataUpdateCount < 5 ? 2000 : false),
  });
}

export const useMyIncludedAccess = (groupId: string) =>
  useQuery({
    queryKey: typedKey('me', 'groups', groupId, 'included-access'),
    queryFn: () =>
      answerOf(api.GET('/v1/me/groups/{groupId}/included-access', { params: { path: { groupId } } })),
    staleTime: 300_000,
    enabled: groupId !== '',
  });

/** Only access that has an end. */
export function useIncludedAccessEnds(groupId: string) {
  const { data } = useMyIncludedAccess(groupId);
  return data?.endsAt ? { ...data, endsAt: data.endsAt } : null;
}
