import { useLocalSearchParams } from 'expo-router';

import { EventForm } from '@/features/event-manage/form/EventForm';

type Params = { id: string; eventId?: string; kind?: string; title?: string; at?: string };

export default function NewEvent() {
  const { id, eventId, kind, title, at } = useLocalSearchParams<Params>();
  return <EventForm communityId={id} eventId={eventId} kind={kind} title={title} at={at} />;
}
