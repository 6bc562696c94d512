/*
 * Shows the rating screen for an event, keyed by eventId so each event starts fresh.
 */
import { useLocalSearchParams, useRouter } from 'expo-router';

import { EventRate } from '@/features/events/page/EventRate';
import { goBack } from '@/shell/goBack';
import { toHref } from '@/shell/toHref';

export default function RateEventRoute() {
  const router = useRouter();
  const { id, eventId } = useLocalSearchParams<{ id: string; eventId: string }>();
  // The event's own page is the href given to goBack.
  const back = () => goBack(router, toHref(`/community/${id}/events/${eventId}`));
  return <EventRate key={eventId} communityId={id} eventId={eventId} onBack={back} />;
}
