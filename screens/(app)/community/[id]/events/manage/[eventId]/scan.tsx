/*
 * Connects the scan route to its feature, passing on the community and event ids unchanged.
 */
import { useLocalSearchParams } from 'expo-router';

import { EventScan } from '@/features/event-manage/guests/EventScan';

export default function ScanRoute() {
  const { id, eventId } = useLocalSearchParams<{ id: string; eventId: string }>();
  return <EventScan communityId={id} eventId={eventId} />;
}
