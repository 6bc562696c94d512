/*
 * Reads the done mark of one activity and lets it be set or taken back. The read and the write
 * share one query key, so the server's answer to a write replaces the cached mark directly and no
 * second read is needed.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';

import type { ActivityLog } from '@/contract/structuredPosts';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';
import { useMutation } from '@/core/writes/useMutation';
import { showToast } from '@/kit/dialogs/showToast';

const PATH = '/v1/communities/{communityId}/activities/{messageId}/done';

/** My done mark of an activity; nothing is read without a post. */
export function useActivityLog(communityId: string, messageId: string | null | undefined) {
  const client = useQueryClient();
  // The empty id only satisfies the types for the read, which stays off until there is a message.
  const params = { path: { communityId, messageId: messageId ?? '' } };
  const queryKey = typedKey<ActivityLog>('communities', communityId, 'activity-log', messageId ?? '');
  const { data: log } = useQuery({
    queryKey,
    queryFn: () => answerOf(api.GET(PATH, { params })),
    enabled: Boolean(messageId),
    staleTime: 30_000,
  });
  const toggle = useMutation({
    // The caller passes the state it wants, not a flip: true puts the mark, false deletes it.
    mutationFn: (done: boolean) => answerOf(done ? api.PUT(PATH, { params }) : api.DELETE(PATH, { params })),
    onSuccess: async (answer) => {
      // A read that left before the write would bring the old mark back.
      await client.cancelQueries({ queryKey });
      // This must wait for the cancelling above, and it updates each component that reads the same
      // key.
      client.setQueryData(queryKey, answer);
    },
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  return { log, toggle };
}
