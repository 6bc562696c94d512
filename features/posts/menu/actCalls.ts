import type { AlertEnd } from '@/contract/alertPosts';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { queryClient } from '@/core/cache/queryClient';
import { alertsKey } from '@/core/queries/alertPosts';

export const movePost = (communityId: string, groupId: string, messageId: string, toGroupId: string) =>
  answerOf(
    api.POST('/v1/communities/{communityId}/groups/{groupId}/messages/{messageId}/move', {
      params: { path: { communityId, groupId, messageId } },
      body: { toGroupId },
    }),
  );

export const holdPhrase = (communityId: string, phrase: string) =>
  answerOf(
    api.POST('/v1/communities/{communityId}/moderation/phrases', {
      params: { path: { communityId } },
      body: { phrase, action: 'hold', groupId: null },
    }),
  );

export const closeAlert = (communityId: string, messageId: string, end: AlertEnd = {}) =>
  answerOf(
    api.POST('/v1/communities/{communityId}/alerts/{messageId}/close', {
      params: { path: { communityId, messageId } },
      body: end,
    }),
  ).finally(() => void queryClient.invalidateQueries({ queryKey: alertsKey(communityId) }));
