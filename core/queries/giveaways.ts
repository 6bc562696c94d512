import { queryOptions } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

export const giveawaysKey = (communityId: string) => typedKey('communities', communityId, 'giveaways');

export const giveawaysQuery = (communityId: string) =>
  queryOptions({
    queryKey: giveawaysKey(communityId),
    queryFn: async () => {
      const call = api.GET('/v1/communities/{communityId}/giveaways', { params: { path: { communityId } } });
      return (await answerOf(call)).giveaways;
    },
  });

/** Past the cache: colleagues save while a form is open. */
export const readGiveaway = (communityId: string, giveawayId: string) =>
  answerOf(
    api.GET('/v1/communities/{communityId}/giveaways/{giveawayId}', {
      params: { path: { communityId, giveawayId } },
    }),
  );

export const giveawayQuery = (communityId: string, giveawayId: string) =>
  queryOptions({
    queryKey: [...giveawaysKey(communityId), giveawayId],
    queryFn: () => readGiveaway(communityId, giveawayId),
    enabled: Boolean(communityId && giveawayId),
  });
