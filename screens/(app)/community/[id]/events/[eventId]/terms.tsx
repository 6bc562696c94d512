/*
 * Shows the terms of one event, addressed by the ids in the path.
 */
import { useLocalSearchParams } from 'expo-router';

import { TermsPage } from '@/features/events/page/TermsPage';

export default function EventTermsRoute() {
  const { id, eventId } = useLocalSearchParams<{ id: string; eventId: string }>();
  return <TermsPage communityId={id} eventId={eventId} />;
}
