import { queryOptions } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

export async function fetchAutoReplies(communityId: string) {
  const params = { path: { communityId } };
  return (await answerOf(api.GET('/v1/communities/{communityId}/inbox/auto-replies', { params }))).rules;
}

/** Never stored on the phone: the list is edited in place and saved whole, so an old one would undo newer rules. */
export const autoRepliesQuery = (communityId: string) =>
  queryOptions({
    queryKey: typedKey('communities', communityId, 'auto-replies'),
    queryFn: () => fetchAutoReplies(communityId),
    meta: { persist: false },
  });
