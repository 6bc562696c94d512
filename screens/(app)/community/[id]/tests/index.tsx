/*
 * Shows the tests home, taking an optional title from the route.
 */
import { TestsHome } from '@/features/tests/home/TestsHome';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function TestsScreen() {
  return <TestsHome title={useCommunityParams().title} />;
}
