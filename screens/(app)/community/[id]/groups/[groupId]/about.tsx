/*
 * Shows a group's about view, keyed by group id so switching groups starts it afresh.
 */
import { useLocalSearchParams } from 'expo-router';

import { GroupAboutView } from '@/features/community/groups/about/GroupAboutView';

export default function GroupAbout() {
  const { id, groupId } = useLocalSearchParams<{ id: string; groupId: string }>();
  return <GroupAboutView key={groupId} communityId={id} groupId={groupId} />;
}
