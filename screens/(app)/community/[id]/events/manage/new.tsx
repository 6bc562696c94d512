/*
 * Opens the event form, spreading every param except the community id into it as optional starting
 * values.
 */
import { useLocalSearchParams } from 'expo-router';

import { EventForm } from '@/features/event-manage/form/EventForm';

type Params = { id: string; eventId?: string; kind?: string; title?: string; at?: string };

export default function NewEvent() {
  const { id, ...start } = useLocalSearchParams<Params>();
  return <EventForm communityId={id} {...start} />;
}
