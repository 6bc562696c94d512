/*
 * Shows the people page for one event, addressed by the ids in the path.
 */
import { useLocalSearchParams } from 'expo-router';

import { EventPeople } from '@/features/event-manage/guests/EventPeople';

export default function PeopleRoute() {
  const { id, eventId } = useLocalSearchParams<{ id: string; eventId: string }>();
  return <EventPeople communityId={id} eventId={eventId} />;
}
