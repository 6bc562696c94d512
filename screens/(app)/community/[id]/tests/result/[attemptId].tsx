/*
 * Shows the result of one attempt, in an optional view. Changing view alone does not remount.
 */
import { TestResult } from '@/features/tests/result/TestResult';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function TestResultScreen() {
  const { attemptId = '', view } = useCommunityParams();
  return <TestResult key={attemptId} attemptId={attemptId} view={view} />;
}
