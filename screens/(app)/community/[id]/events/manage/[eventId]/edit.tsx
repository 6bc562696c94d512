/*
 * Opens EventForm for an existing event, whose id comes from the path.
 */
import { useLocalSearchParams } from 'expo-router';

import { EventForm } from '@/features/event-manage/form/EventForm';

export default function EditEvent() {
  const { id, eventId } = useLocalSearchParams<{ id: string; eventId: string }>();
  return <EventForm communityId={id} eventId={eventId} />;
}
