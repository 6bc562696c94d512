/*
 * Shows the archived groups of the community whose id is in the path.
 */
import { useLocalSearchParams } from 'expo-router';

import { ArchivedGroups } from '@/features/community/groups/ArchivedGroups';

export default function ArchivedGroupsRoute() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return <ArchivedGroups communityId={id} />;
}
