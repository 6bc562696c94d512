/*
 * Reads and changes a community's auto-send setting, and tells which topic an automatic message
 * was about. Query and mutation share one cache key, so a change reaches whoever reads the
 * setting.
 */
import { useQueryClient, queryOptions } from '@tanstack/react-query';

import type { DmMessage } from '@/contract/directMessage';
import type { AutoSentTopic } from '@/contract/replyDrafts';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { inboxKey } from '@/core/queries/keys';
import { useMutation } from '@/core/writes/useMutation';

const AUTO_SEND = '/v1/communities/{communityId}/inbox/auto-send';
const TOPICS: AutoSentTopic[] = ['price', 'access', 'refund'];

/**
 * Gives undefined for a missing topic or one outside the list, so callers can look up wording by
 * the result.
 */
export const topicOf = ({ autoSentTopic }: DmMessage) => TOPICS.find((topic) => topic === autoSentTopic);

export const autoSendQuery = (communityId: string) =>
  queryOptions({
    queryKey: [...inboxKey(communityId), 'auto-send'],
    queryFn: () => answerOf(api.GET(AUTO_SEND, { params: { path: { communityId } } })),
  });

export function useSetAutoSend(communityId: string) {
  const client = useQueryClient();
  return useMutation({
    mutationFn: (on: boolean) =>
      answerOf(api.PUT(AUTO_SEND, { params: { path: { communityId } }, body: { on } })),
    // The server's answer replaces the cached setting directly, with no second read.
    onSuccess: (answer) => client.setQueryData(autoSendQuery(communityId).queryKey, answer),
  });
}
