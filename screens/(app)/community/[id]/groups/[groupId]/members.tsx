import { useLocalSearchParams } from 'expo-router';

import { GroupMembers } from '@/features/team/members/GroupMembers';
import { TeamPage } from '@/shell/frame/TeamOnly';

export default function GroupMembersRoute() {
  const { id, groupId } = useLocalSearchParams<{ id: string; groupId: string }>();
  return (
    <TeamPage communityId={id}>
      <GroupMembers communityId={id} groupId={groupId} />
    </TeamPage>
  );
}
