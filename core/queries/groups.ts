import { queryOptions } from '@tanstack/react-query';

import { api, toApiError } from '@/core/api/api';

import { groupsKey } from './keys';

/** The groups of a community. */
export async function fetchGroups(communityId: string) {
  const { data, error, response } = await api.GET('/v1/communities/{communityId}/groups', {
    params: { path: { communityId } },
  });
  if (!data) throw toApiError(response.status, error);
  return data.groups;
}

export const communityGroupsQuery = (communityId: string) =>
  queryOptions({ queryKey: groupsKey(communityId), queryFn: () => fetchGroups(communityId) });
