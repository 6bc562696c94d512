import { groupsQuery } from '@/core/queries/groups';

/** Live events keep the list current: one read a moment ago serves the next screen too. */
export const recentGroupsQuery = (communityId: string) => ({
  ...groupsQuery(communityId),
  staleTime: 15_000,
});
