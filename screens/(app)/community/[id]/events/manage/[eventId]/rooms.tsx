/*
 * Reads which community and event the path names and renders that event's rooms page.
 */
import { useLocalSearchParams } from 'expo-router';

import { EventRoomsPage } from '@/features/event-manage/rooms/EventRoomsPage';

export default function RoomsRoute() {
  const { id, eventId } = useLocalSearchParams<{ id: string; eventId: string }>();
  return <EventRoomsPage communityId={id} eventId={eventId} />;
}
