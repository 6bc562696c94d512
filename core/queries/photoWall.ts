import { queryOptions } from '@tanstack/react-query';

import type { WallPhotoList } from '@/contract/photoWall';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

export const photoWallKey = (communityId: string, groupId: string) =>
  typedKey<WallPhotoList>('communities', communityId, 'photos', groupId);

/** The photos that members posted in one group. */
export const photoWallQuery = (communityId: string, groupId: string) =>
  queryOptions({
    queryKey: photoWallKey(communityId, groupId),
    queryFn: () =>
      answerOf(
        api.GET('/v1/communities/{communityId}/groups/{groupId}/photos', {
          params: { path: { communityId, groupId } },
        }),
      ),
    enabled: Boolean(communityId && groupId),
  });
