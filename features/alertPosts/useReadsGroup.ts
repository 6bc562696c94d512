import { useQuery } from '@tanstack/react-query';

import { useMay } from '@/core/communities/useMay';
import { groupsQuery } from '@/core/queries/groups';

/** Whether the chat of an alert is open to me. A job that I have applied for stays with me when it closes. */
export function useReadsGroup(communityId: string, groupId: string) {
  const groups = useQuery(groupsQuery(communityId)).data;
  const isTeam = useMay(communityId)('team');
  return isTeam || !groups || groups.find(({ id }) => id === groupId)?.membership === 'active';
}
