/*
 * Shows a test's sample questions, with fresh local state for each different testId.
 */
import { SampleQuestions } from '@/features/tests/page/SampleQuestions';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function SamplesScreen() {
  const { testId = '' } = useCommunityParams();
  return <SampleQuestions key={testId} testId={testId} />;
}
