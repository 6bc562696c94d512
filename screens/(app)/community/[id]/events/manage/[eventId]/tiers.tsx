/*
 * Supplies the tiers page with the community and event ids taken from the path.
 */
import { useLocalSearchParams } from 'expo-router';

import { EventTiers } from '@/features/event-manage/tiers/EventTiers';

export default function TiersRoute() {
  const { id, eventId } = useLocalSearchParams<{ id: string; eventId: string }>();
  return <EventTiers communityId={id} eventId={eventId} />;
}
