/*
 * Shows one event, addressed by the community and event ids in the path.
 */
import { useLocalSearchParams } from 'expo-router';

import { EventPage } from '@/features/events/page/EventPage';

export default function EventRoute() {
  const { id, eventId } = useLocalSearchParams<{ id: string; eventId: string }>();
  return <EventPage communityId={id} eventId={eventId} />;
}
