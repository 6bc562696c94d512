/*
 * Opens moderation for a single group, identified by the community and group ids in the path.
 */
import { useLocalSearchParams } from 'expo-router';

import { GroupModeration } from '@/features/team/moderation/GroupModeration';

export default function GroupModerationRoute() {
  const { id, groupId } = useLocalSearchParams<{ id: string; groupId: string }>();
  return <GroupModeration communityId={id} groupId={groupId} />;
}
