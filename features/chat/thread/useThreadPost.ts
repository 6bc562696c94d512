import { useQuery, useQueryClient } from '@tanstack/react-query';

import type { RealtimeEvent } from '@/contract/realtimeEvent';
import { postThreadKey } from '@/core/queries/keys';
import { postThreadQuery } from '@/core/queries/posts';
import { channels } from '@/core/realtime/channels';
import { useFallbackPoll } from '@/core/realtime/polling';
import { useChannel } from '@/core/realtime/useChannel';

/** The message that an event changes, as far as a page of one post cares. */
function changedBy(event: RealtimeEvent) {
  switch (event.type) {
    case 'message.updated':
      return event.message.id;
    case 'message.created':
      return event.message.parentId;
    case 'message.deleted':
      return event.parentId ?? event.messageId;
    case 'reaction.changed':
    case 'pin.changed':
      return event.messageId;
    default:
      return null;
  }
}

/** One post for a page of its own. It is a record of its own, which the chat's events do not reach. */
export function useThreadPost(communityId: string, groupId: string, messageId: string) {
  const client = useQueryClient();
  const query = useQuery({
    ...postThreadQuery(communityId, groupId, messageId),
    // What a link fetched ahead a moment ago will do.
    staleTime: 5000,
    refetchInterval: useFallbackPoll(),
  });
  useChannel(channels.group(groupId), (event) => {
    const isPoll = event.type === 'poll.voted' && event.pollId === query.data?.poll?.id;
    if (isPoll || changedBy(event) === messageId)
      void client.invalidateQueries({ queryKey: postThreadKey(groupId, messageId) });
  });
  return query;
}
