/*
 * Shows a test by testId alone; another test remounts the page.
 */
import { TestPage } from '@/features/tests/page/TestPage';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function TestScreen() {
  const { testId = '' } = useCommunityParams();
  return <TestPage key={testId} testId={testId} />;
}
