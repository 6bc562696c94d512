import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';

export interface PostPath {
  communityId: string;
  groupId: string;
  messageId: string;
}

/**
 * Gives my reaction, or takes it back. The platform toggles whatever it is sent: after a press whose answer was lost
 * it would do the opposite, and is asked once more.
 */
export async function setReaction(path: PostPath, emoji: string, wanted: boolean) {
  const toggle = () =>
    answerOf(
      api.POST('/v1/communities/{communityId}/groups/{groupId}/messages/{messageId}/reactions', {
        params: { path },
        body: { emoji },
      }),
    );
  const { myReactions } = await toggle();
  if (myReactions.includes(emoji) !== wanted) await toggle();
}
