/*
 * Shows attendance for a batch; sessionId is optional and stays undefined when the URL names no
 * session.
 */
import { AttendancePage } from '@/features/batches/manage/AttendancePage';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function AttendanceRoute() {
  const { id, batchId = '', sessionId } = useCommunityParams();
  return <AttendancePage communityId={id} batchId={batchId} sessionId={sessionId} />;
}
