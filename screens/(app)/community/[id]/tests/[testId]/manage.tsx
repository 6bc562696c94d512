/*
 * Manages one test, remounting when testId changes so local edits do not carry over.
 */
import { ManageTest } from '@/features/tests/manage/ManageTest';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function ManageTestScreen() {
  const { testId = '' } = useCommunityParams();
  return <ManageTest key={testId} testId={testId} />;
}
