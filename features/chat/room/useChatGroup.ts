import { useQuery } from '@tanstack/react-query';

import { useCommunity } from '@/core/communities/useCommunity';
import { firstName } from '@/core/format/firstName';
import { groupsQuery } from '@/core/queries/groups';

import { useChatMe } from '@/features/posts/writing/useChatMe';

/** The group of a chat, its community, and who I am there. */
export function useChatGroup(communityId: string, groupId: string) {
  const me = useChatMe(communityId);
  const { data: community } = useCommunity(communityId);
  const { data: groups } = useQuery(groupsQuery(communityId));
  const group = groups?.find(({ id }) => id === groupId);
  const creatorFirst = firstName(community?.creatorName);
  return {
    me,
    community,
    groups,
    group,
    /** People talk here; in a channel the team posts. */
    chat: group?.type !== 'broadcast',
    creatorFirst,
    /** Whose group it is, in a word. */
    name: creatorFirst || community?.name || me.communityName,
  };
}

export type ChatGroup = ReturnType<typeof useChatGroup>;
