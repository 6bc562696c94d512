import { EventPage } from '@/features/events/page/EventPage';
import { useCommunityParams } from '@/shell/communities/communityParams';

/** A session is an event: it is booked, joined and shared like any other. */
export default function Session() {
  const { id, eventId = '' } = useCommunityParams();
  return <EventPage communityId={id} eventId={eventId} />;
}
