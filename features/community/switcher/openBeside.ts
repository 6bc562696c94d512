import { router } from 'expo-router';

import { queryClient } from '@/core/cache/queryClient';
import { newestOpenGroup } from '@/core/communities/newestOpenGroup';
import { useCurrentCommunity } from '@/core/communities/useCurrentCommunity';
import { goToTab } from '@/shell/goToTab';

import { groupHref } from '../groups/groupHref';
import { recentGroupsQuery } from '../groups/recentGroups';

/** Where there is room, a community opens with its newest chat beside it. */
export async function openBeside(communityId: string) {
  const groups = await queryClient.fetchQuery(recentGroupsQuery(communityId)).catch(() => []);
  // Another one was picked while the groups were on their way.
  if (useCurrentCommunity.getState().id !== communityId) return;
  const group = newestOpenGroup(groups);
  if (group) router.replace(groupHref(communityId, group.id));
  else goToTab('/(app)/(tabs)/community');
}
