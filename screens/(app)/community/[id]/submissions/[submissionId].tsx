/*
 * Shows one submission for review. The key discards local state when the route moves to another
 * submission.
 */
import { SubmissionPage } from '@/features/tasks/review/SubmissionPage';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function SubmissionScreen() {
  const { id, submissionId = '' } = useCommunityParams();
  return <SubmissionPage key={submissionId} communityId={id} submissionId={submissionId} />;
}
