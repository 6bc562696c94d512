/*
 * Reads a community's Shiprocket integration and caches the whole answer under that community's
 * integration keys, with no freshness time of its own.
 */
import { queryOptions } from '@tanstack/react-query';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

export const shiprocketQuery = (communityId: string) =>
  queryOptions({
    queryKey: typedKey('communities', communityId, 'integrations', 'shiprocket'),
    queryFn: () =>
      answerOf(
        api.GET('/v1/communities/{communityId}/integrations/shiprocket', {
          params: { path: { communityId } },
        }),
      ),
  });
