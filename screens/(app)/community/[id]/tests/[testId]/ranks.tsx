/*
 * Shows the ranks for one test, starting afresh when testId changes.
 */
import { TestRanksPage } from '@/features/tests/result/TestRanksPage';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function RanksScreen() {
  const { testId = '' } = useCommunityParams();
  return <TestRanksPage key={testId} testId={testId} />;
}
