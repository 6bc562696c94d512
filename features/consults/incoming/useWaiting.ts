import { useQuery } from '@tanstack/react-query';

import type { ConsultSession } from '@/contract/consults';
import { liveSessionsQuery } from '@/core/queries/consults';
import { useFallbackPoll } from '@/core/realtime/polling';

const POLL_MS = 30_000;

const waits = ({ status }: ConsultSession) => status === 'requested';

/** Members of a community who wait for a chat. Alerts bring new ones; that one has lapsed is only seen by looking. */
export function useWaiting(communityId: string, isOn = true): ConsultSession[] {
  const fallback = useFallbackPoll(POLL_MS);
  const { data } = useQuery({
    ...liveSessionsQuery(communityId),
    enabled: isOn,
    refetchInterval: ({ state }) => (state.data?.some(waits) ? POLL_MS : fallback),
  });
  return isOn ? (data ?? []).filter(waits) : [];
}
