import { useLocalSearchParams } from 'expo-router';

import { GroupModeration } from '@/features/team/moderation/GroupModeration';
import { TeamPage } from '@/shell/frame/TeamOnly';

export default function GroupModerationRoute() {
  const { id, groupId } = useLocalSearchParams<{ id: string; groupId: string }>();
  return (
    <TeamPage communityId={id}>
      <GroupModeration communityId={id} groupId={groupId} />
    </TeamPage>
  );
}
