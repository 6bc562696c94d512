/*
 * Shows the join page for a group and remounts it whenever the group id changes.
 */
import { useLocalSearchParams } from 'expo-router';

import { GroupJoin } from '@/features/community/groups/join/GroupJoin';

export default function GroupJoinRoute() {
  const { id, groupId } = useLocalSearchParams<{ id: string; groupId: string }>();
  return <GroupJoin key={groupId} communityId={id} groupId={groupId} />;
}
