/*
 * Lists a community's events for managing; the community id is the sole input.
 */
import { useLocalSearchParams } from 'expo-router';

import { ManageEvents } from '@/features/event-manage/list/ManageEvents';

export default function ManageEventsRoute() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return <ManageEvents communityId={id} />;
}
