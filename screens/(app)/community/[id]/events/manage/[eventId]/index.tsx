/*
 * Shows the management dashboard for one event, addressed by the ids in the path.
 */
import { useLocalSearchParams } from 'expo-router';

import { EventDashboard } from '@/features/event-manage/dashboard/EventDashboard';

export default function ManageEventRoute() {
  const { id, eventId } = useLocalSearchParams<{ id: string; eventId: string }>();
  return <EventDashboard communityId={id} eventId={eventId} />;
}
