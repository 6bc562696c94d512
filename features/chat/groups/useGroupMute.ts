/*
 * Sends the new mute time to the server and then marks the community's groups query as stale, so
 * that the list reads mutedUntil again. The cache is not changed ahead of the answer.
 */
import { useQueryClient } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { groupsKey } from '@/core/queries/keys';
import { useMutation } from '@/core/writes/useMutation';

interface Options {
  onDone?: () => void;
  onError?: () => void;
}

/** Stops a group's alerts until a time or for "always"; null brings them back. */
export function useGroupMute(communityId: string, groupId: string, { onDone, onError }: Options = {}) {
  const client = useQueryClient();
  return useMutation({
    mutationFn: (until: string | null) =>
      answerOf(
        api.POST('/v1/communities/{communityId}/groups/{groupId}/mute', {
          params: { path: { communityId, groupId } },
          body: { until },
        }),
      ),
    onSuccess: () => {
      onDone?.();
      // The refetch is not awaited: onDone has already run, and the mutation does not stay pending
      // for it.
      void client.invalidateQueries({ queryKey: groupsKey(communityId) });
    },
    onError: () => onError?.(),
  });
}
