import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import type { Group } from '@/contract/group';
import { groupsQuery } from '@/core/queries/groups';
import { useChatMe } from '@/features/posts/writing/useChatMe';

const takesMembersPosts = ({ membership, type, access }: Group) =>
  membership === 'active' && type !== 'broadcast' && access.membersCanPost;

/** The group that a form posts in: the one picked, else the one it was opened for, else the first that it may. */
export function usePostGroup(communityId: string, routeGroupId?: string | null) {
  const { isStaff } = useChatMe(communityId);
  const query = useQuery(groupsQuery(communityId));
  const [pickedId, pick] = useState<string | null>(null);
  const groups = (query.data ?? []).filter(
    (each) => !each.archivedAt && (isStaff || takesMembersPosts(each)),
  );
  const wanted = pickedId ?? routeGroupId;
  // A post meant for one group never goes to another unasked.
  const group = wanted ? groups.find(({ id }) => id === wanted) : groups[0];
  return { groups, group, wanted, pick, query };
}

export type PostGroup = ReturnType<typeof usePostGroup>;
