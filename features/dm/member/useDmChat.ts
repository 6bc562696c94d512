import { useQuery, useQueryClient } from '@tanstack/react-query';

import { dmQuery, fetchDm } from '@/core/queries/directChats';
import { dmKey } from '@/core/queries/keys';
import { creditsQuery } from '@/core/queries/me';
import { applyDmEvent } from '@/core/realtime/applyDmEvent';
import { channels } from '@/core/realtime/channels';
import { readAgain } from '@/core/realtime/dmRecords';
import { useFallbackPoll } from '@/core/realtime/polling';
import { useChannel } from '@/core/realtime/useChannel';
import { useReadOnJoin } from '@/core/realtime/useReadOnJoin';
import { useAuth } from '@/core/session/useAuth';

import { useOlder } from '../talk/useOlder';
import { useReadInSight } from '../talk/useReadInSight';
import { useTyping } from '../talk/useTyping';
import { dmCalls } from './dmCalls';

/** The member's chat with a creator, kept live while it is shown. */
export function useDmChat(communityId: string) {
  const client = useQueryClient();
  const myId = useAuth(({ session }) => session?.account.id);
  const query = useQuery({ ...dmQuery(communityId), refetchInterval: useFallbackPoll() });
  const calls = dmCalls(client, communityId);
  const threadId = query.data?.threadId;
  const channel = threadId ? channels.dm(threadId) : null;

  useChannel(channel, (event) => {
    if (threadId) applyDmEvent(client, communityId, threadId, event, myId);
    // The event does not tell the new balance.
    if (event.type === 'dm.updated' && event.patch.refundedAt)
      readAgain(client, dmKey(communityId), creditsQuery().queryKey);
    // Whoever is asked something can answer, also where the chat was closed. So can whoever has asked a paid question,
    // maybe on another device: what is added to it is free.
    const { whyNot, settings, freeLeftToday } = query.data ?? {};
    const isClosed = whyNot || settings?.freeEnabled === false || freeLeftToday === 0;
    if (isClosed && event.type === 'dm.message') readAgain(client, dmKey(communityId));
  });
  useReadOnJoin(channel, query.isFetching, () => void query.refetch());
  useReadInSight(query, calls.markRead);
  const { typing, signal } = useTyping(channel, myId, calls.announceTyping);
  const readOlder = useOlder(dmKey(communityId), (before) => fetchDm(communityId, before));
  return { query, calls, typing, signal, readOlder };
}
