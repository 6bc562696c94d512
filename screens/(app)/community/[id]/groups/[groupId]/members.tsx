/*
 * Passes the community and group ids from the path to the group's member list.
 */
import { useLocalSearchParams } from 'expo-router';

import { GroupMembers } from '@/features/team/members/GroupMembers';

export default function GroupMembersRoute() {
  const { id, groupId } = useLocalSearchParams<{ id: string; groupId: string }>();
  return <GroupMembers communityId={id} groupId={groupId} />;
}
