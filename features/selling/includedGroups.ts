import { queryOptions } from '@tanstack/react-query';

import type { Group } from '@/contract/group';
import type { IncludedGroups } from '@/contract/includedGroups';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

export const includedGroupsKey = (communityId: string, productId: string) =>
  typedKey<IncludedGroups>('communities', communityId, 'products', productId, 'included-groups');

/** The groups that come with a product. */
export const includedGroupsQuery = (communityId: string, productId: string) =>
  queryOptions({
    queryKey: includedGroupsKey(communityId, productId),
    queryFn: () =>
      answerOf(
        api.GET('/v1/communities/{communityId}/products/{productId}/included-groups', {
          params: { path: { communityId, productId } },
        }),
      ),
    staleTime: 60_000,
  });

/**
 * Open groups are no gift: people join them by themselves. With something free, a group that is paid for would be open to
 * everybody for good, and its members would stop paying.
 */
export const canComeWith = (
  { type, joinMode, archivedAt }: Pick<Group, 'type' | 'joinMode' | 'archivedAt'>,
  isFree = false,
) => !archivedAt && (type === 'premium' || joinMode === 'invite') && !(isFree && joinMode === 'payment');

export const MOST_DAYS = 3650;
export const isAccessLength = (days: number) => Number.isInteger(days) && days >= 1 && days <= MOST_DAYS;
