/*
 * Shows the money page for one event, addressed by the ids in the path.
 */
import { useLocalSearchParams } from 'expo-router';

import { EventMoney } from '@/features/event-manage/money/EventMoney';

export default function MoneyRoute() {
  const { id, eventId } = useLocalSearchParams<{ id: string; eventId: string }>();
  return <EventMoney communityId={id} eventId={eventId} />;
}
