import { useQuery, useQueryClient } from '@tanstack/react-query';

import type { GroupMessage } from '@/contract/groupMessage';
import { ApiError } from '@/core/api/ApiError';
import { isUnreached } from '@/core/api/isUnreached';
import { findItem } from '@/core/cache/listEdits';
import { fetchGroups } from '@/core/queries/groups';
import { feedKey, postThreadKey } from '@/core/queries/keys';
import { fetchPost } from '@/core/queries/posts';
import { channels } from '@/core/realtime/channels';
import { useChannel } from '@/core/realtime/useChannel';

/** Asks every group of the community. */
export async function findPost(communityId: string, messageId: string) {
  const groups = await fetchGroups(communityId);
  const answers = await Promise.allSettled(groups.map(({ id }) => fetchPost(communityId, id, messageId)));
  const found = answers.find((answer) => answer.status === 'fulfilled');
  if (found) return found.value;
  // A group that could not be asked may well have it.
  const failures: unknown[] = answers.map((answer) => answer.status === 'rejected' && answer.reason);
  throw failures.find(isUnreached) ?? new ApiError('message.not_found', 'Post not found', 404);
}

/** A post for the page of its kind; a link to it may not know the group. */
export function useKindPost(communityId: string, groupId: string | null | undefined, messageId: string) {
  const client = useQueryClient();
  const queryKey = postThreadKey(groupId ?? '', messageId);
  const query = useQuery({
    queryKey,
    queryFn: () => (groupId ? fetchPost(communityId, groupId, messageId) : findPost(communityId, messageId)),
    placeholderData: () =>
      groupId ? findItem<GroupMessage>(client, feedKey(groupId), messageId) : undefined,
  });
  // People cook by it: what its author corrects meanwhile is told here, too.
  const writtenIn = groupId ?? query.data?.groupId;
  useChannel(writtenIn ? channels.group(writtenIn) : null, (event) => {
    if (event.type === 'message.updated' && event.message.id === messageId)
      void client.invalidateQueries({ queryKey });
  });
  return query;
}
