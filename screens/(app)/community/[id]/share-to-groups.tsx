/*
 * Shares one item to groups. The route's id is the community, whereas ShareToGroups takes the
 * item's itemId as its id.
 */
import { useLocalSearchParams } from 'expo-router';

import { ShareToGroups } from '@/features/growth/share/groups/ShareToGroups';

export default function ShareToGroupsRoute() {
  const { id, ...item } = useLocalSearchParams<{
    id: string;
    slug: string;
    itemId: string;
    groupId?: string;
  }>();
  return <ShareToGroups communityId={id} slug={item.slug} id={item.itemId} onlyIn={item.groupId} />;
}
