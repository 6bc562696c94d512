import { useQuery } from '@tanstack/react-query';

import { dmThreadsQuery } from '@/core/queries/dmThreads';
import { useFallbackPoll } from '@/core/realtime/polling';
import { useAuth } from '@/core/session/useAuth';

export function useMyDmThreads() {
  const enabled = useAuth((auth) => auth.status === 'signedIn');
  return useQuery({ ...dmThreadsQuery(), enabled, refetchInterval: useFallbackPoll() });
}
