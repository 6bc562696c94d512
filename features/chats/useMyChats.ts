import { useQueryClient } from '@tanstack/react-query';

import { useGroupsOf } from '@/core/communities/useGroupsOf';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { applyGroupListEvent } from '@/core/realtime/applyGroupListEvent';
import { channels } from '@/core/realtime/channels';
import { useChannels } from '@/core/realtime/useChannels';

import { myChats } from './myChats';

/** All my groups, kept current while they are on screen. */
export function useMyChats(archived = false) {
  const client = useQueryClient();
  const { all, query } = useMyCommunities();
  const groups = useGroupsOf(all.map(({ id }) => id));
  const chats = myChats(all, groups.byId, archived);

  const byChannel = new Map(chats.map((chat) => [channels.group(chat.group.id), chat]));
  useChannels([...byChannel.keys()], (channel, event) => {
    const chat = byChannel.get(channel as ReturnType<typeof channels.group>);
    if (!chat) return;
    const { id, membershipId } = chat.community;
    applyGroupListEvent(client, id, chat.group.id, event, { membershipId });
  });

  const error = all.length ? groups.error : query.error;
  return {
    chats,
    communities: all,
    byId: groups.byId,
    isPending: query.isPending || (groups.loading && !chats.length),
    error: chats.length ? null : error,
    retry: () => void Promise.all([query.refetch(), groups.refetch()]),
  };
}
