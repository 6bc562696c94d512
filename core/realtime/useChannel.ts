import { type QueryKey, useQueryClient } from '@tanstack/react-query';
import type { RealtimeChannel } from '@/contract/realtimeEvent';
import type { Handler } from './listen';
import { useChannels } from './useChannels';

/** Listens to one channel while the caller is mounted. */
export function useChannel(channel: RealtimeChannel | null | undefined, handler: Handler) {
  useChannels(channel ? [channel] : [], (_, event) => handler(event));
}

/** Has lists read again whenever anything happens on the channel. */
export function useChannelInvalidation(
  channel: RealtimeChannel | null | undefined,
  keys: readonly QueryKey[],
) {
  const client = useQueryClient();
  useChannel(channel, () => {
    for (const queryKey of keys) void client.invalidateQueries({ queryKey });
  });
}
