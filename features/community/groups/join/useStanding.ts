/*
 * Keeps the viewer's standing current: the request is polled at the fallback interval, and useNow
 * supplies the time. Before the first answer the request is undefined, and membership alone
 * decides.
 */
import { useQuery } from '@tanstack/react-query';

import type { Group } from '@/contract/group';
import { useFallbackPoll } from '@/core/realtime/polling';
import { useNow } from '@/kit/useNow';

import { myRequestQuery } from './myRequest';
import { standingOf } from './standing';

export function useStanding(communityId: string, groupId: string, group: Group | undefined) {
  const query = useQuery({ ...myRequestQuery(communityId, groupId), refetchInterval: useFallbackPoll() });
  const now = useNow();
  const request = query.data?.request;
  return { query, request, now, standing: standingOf(group?.membership, request, now) };
}
