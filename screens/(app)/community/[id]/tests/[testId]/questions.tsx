/*
 * Edits a test's questions. Import mode needs mode to be exactly 'import'; other values leave it
 * off.
 */
import { TestQuestions } from '@/features/tests/manage/TestQuestions';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function TestQuestionsScreen() {
  const { testId = '', mode } = useCommunityParams();
  return <TestQuestions key={testId} testId={testId} imports={mode === 'import'} />;
}
