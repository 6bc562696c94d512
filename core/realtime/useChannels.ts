import { useEffect, useEffectEvent } from 'react';
import type { RealtimeChannel, RealtimeEvent } from '@/contract/realtimeEvent';
import { useAuth } from '@/core/session/useAuth';
import { type Handler, listen, unlisten } from './listen';

/** Listens to a set of channels while the caller is mounted; the newest handler gets every event. */
export function useChannels(
  wanted: readonly RealtimeChannel[],
  handler: (channel: RealtimeChannel, event: RealtimeEvent) => void,
) {
  const accountId = useAuth(({ session }) => session?.account.id);
  const names = [...new Set(wanted)].toSorted().join('\n');
  const onEvent = useEffectEvent(handler);

  useEffect(() => {
    if (!accountId || !names) return undefined;
    const held = names.split('\n').map((name) => {
      const channel = name as RealtimeChannel;
      const forward: Handler = (event) => onEvent(channel, event);
      void listen(accountId, channel, forward);
      return { channel, forward };
    });
    return () => {
      for (const { channel, forward } of held) unlisten(channel, forward);
    };
  }, [accountId, names]);
}
