/*
 * Hands the community and event ids from the route to the refunds page of one event.
 */
import { useLocalSearchParams } from 'expo-router';

import { EventRefunds } from '@/features/event-manage/money/EventRefunds';

export default function RefundsRoute() {
  const { id, eventId } = useLocalSearchParams<{ id: string; eventId: string }>();
  return <EventRefunds communityId={id} eventId={eventId} />;
}
