/*
 * Shows the member-side attendance page for one batch, with both ids read from the route.
 */
import { MyAttendance } from '@/features/batches/page/MyPages';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function MyAttendanceRoute() {
  const { id, batchId = '' } = useCommunityParams();
  return <MyAttendance communityId={id} batchId={batchId} />;
}
