import type { MemberBlock } from '@/contract/members';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { queryClient } from '@/core/cache/queryClient';
import { typedKey } from '@/core/cache/typedKey';
import { challengesKey } from '@/core/queries/challenges';
import { feedKey, groupsKey, myCommunitiesKey } from '@/core/queries/keys';

const HIDE = '/v1/communities/{communityId}/members/{membershipId}/hide';

export const hiddenMembersKey = (communityId: string) =>
  typedKey<MemberBlock[]>('communities', communityId, 'hidden-members');

/** Whatever shows or counts a member's posts and comments. */
function readAgain(communityId: string) {
  const feeds = queryClient.getQueryData(groupsKey(communityId))?.map(({ id }) => feedKey(id)) ?? [
    ['groups'],
  ];
  for (const queryKey of [
    ...feeds,
    ['messages'],
    ['reels'],
    ['live'],
    challengesKey(communityId),
    groupsKey(communityId),
    myCommunitiesKey,
    hiddenMembersKey(communityId),
  ])
    void queryClient.invalidateQueries({ queryKey });
}

export async function hideMember(communityId: string, membershipId: string, name: string) {
  await answerOf(api.POST(HIDE, { params: { path: { communityId, membershipId } }, body: { name } }));
  readAgain(communityId);
}

export async function unhideMember(communityId: string, membershipId: string) {
  await answerOf(api.DELETE(HIDE, { params: { path: { communityId, membershipId } } }));
  readAgain(communityId);
}
