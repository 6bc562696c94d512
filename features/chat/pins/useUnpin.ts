import { useQueryClient } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useStrings } from '@/core/locale/useStrings';
import { setPinned } from '@/core/realtime/postEdits';
import { showToast } from '@/kit/dialogs/showToast';

/** Takes a post out of the pinned ones at once, and puts it back when the platform refuses. */
export function useUnpin(communityId: string, groupId: string) {
  const client = useQueryClient();
  const { groupChat } = useStrings();
  return async (messageId: string) => {
    setPinned(client, groupId, messageId, false);
    try {
      await answerOf(
        api.POST('/v1/communities/{communityId}/groups/{groupId}/messages/{messageId}/pin', {
          params: { path: { communityId, groupId, messageId } },
          body: { pinned: false },
        }),
      );
      showToast(groupChat.unpinned, { tone: 'done' });
    } catch (error) {
      setPinned(client, groupId, messageId, true);
      showToast(error as Error, { tone: 'failed' });
    }
  };
}
