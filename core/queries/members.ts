import { infiniteQueryOptions, queryOptions } from '@tanstack/react-query';
import type { MemberFilter, Restriction } from '@/contract/members';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

export const membersKey = (communityId: string) => typedKey('communities', communityId, 'members');

interface Wanted {
  filter?: MemberFilter;
  /** Part of a name. */
  q?: string;
  membershipId?: string;
}

/** The members of a community, or of one of its groups, whose team comes first. */
export const membersQuery = (
  communityId: string,
  groupId?: string,
  only?: Restriction | 'team',
  wanted?: Wanted,
) =>
  infiniteQueryOptions({
    queryKey: [...membersKey(communityId), { groupId, only, ...wanted }],
    queryFn: ({ pageParam: cursor }) =>
      answerOf(
        api.GET('/v1/communities/{communityId}/members', {
          params: { path: { communityId }, query: { limit: 50, groupId, cursor, only, ...wanted } },
        }),
      ),
    initialPageParam: undefined as string | undefined,
    getNextPageParam: ({ nextCursor }) => nextCursor ?? undefined,
  });

const requestsKey = (communityId: string, groupId: string) =>
  typedKey('communities', communityId, 'group-requests', groupId);

/** What changes when a door opens to all: whoever waited before it comes in. */
export const waitingKeys = (communityId: string) => [
  membersKey(communityId),
  typedKey('communities', communityId, 'group-requests'),
  typedKey('communities', communityId, 'access-requests'),
];

async function fetchRequests(communityId: string, groupId: string) {
  const { requests } = await answerOf(
    api.GET('/v1/communities/{communityId}/groups/{groupId}/requests', {
      params: { path: { communityId, groupId } },
    }),
  );
  return requests;
}

/** Every request to join the group, decided or not. */
export const groupRequestsAllQuery = (communityId: string, groupId: string) =>
  queryOptions({
    queryKey: [...requestsKey(communityId, groupId), 'all'],
    queryFn: () => fetchRequests(communityId, groupId),
  });

/** The requests that wait for a decision. */
export const groupRequestsQuery = (communityId: string, groupId: string) =>
  queryOptions({
    queryKey: [...requestsKey(communityId, groupId), 'pending'],
    queryFn: async () =>
      (await fetchRequests(communityId, groupId)).filter(({ status }) => status === 'pending'),
  });
