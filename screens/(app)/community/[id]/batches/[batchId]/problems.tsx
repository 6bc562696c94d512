/*
 * Shows a batch's problems, optionally for one week.
 */
import { BatchProblemsPage } from '@/features/batches/list/BatchProblemsPage';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function ProblemsRoute() {
  const { id, batchId = '', week } = useCommunityParams();
  // '3' becomes 3, while a missing, non-numeric or '0' week becomes undefined.
  return <BatchProblemsPage communityId={id} batchId={batchId} week={Number(week) || undefined} />;
}
