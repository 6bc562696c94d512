/*
 * Shows the bookings manager for a community, forwarding the optional view and title from the
 * link.
 */
import { BookingsManage } from '@/features/calls/manage/BookingsManage';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function BookingsRoute() {
  const { id, view, title } = useCommunityParams();
  return <BookingsManage communityId={id} view={view} title={title} />;
}
