import { queryOptions } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';

import { groupsKey } from './keys';

/** The groups of a community. */
export async function fetchGroups(communityId: string) {
  const call = api.GET('/v1/communities/{communityId}/groups', { params: { path: { communityId } } });
  return (await answerOf(call)).groups;
}

export const groupsQuery = (communityId: string) =>
  queryOptions({ queryKey: groupsKey(communityId), queryFn: () => fetchGroups(communityId) });
