/*
 * Sends the community id, with an optional group and search text, on to the manage tab.
 */
import { useLocalSearchParams } from 'expo-router';

import { ToManageTab } from '@/features/studio/ToManageTab';

export default function AllTools() {
  const { id, group, search } = useLocalSearchParams<{ id: string; group?: string; search?: string }>();
  return <ToManageTab communityId={id} group={group} search={search} />;
}
