/*
 * Renders the application to a group; a different group id remounts it, dropping any local state.
 */
import { useLocalSearchParams } from 'expo-router';

import { GroupApplication } from '@/features/community/groups/join/GroupApplication';

export default function GroupApplicationRoute() {
  const { id, groupId } = useLocalSearchParams<{ id: string; groupId: string }>();
  return <GroupApplication key={groupId} communityId={id} groupId={groupId} />;
}
