/*
 * Shows the today view for the community in the route.
 */
import { TodayView } from '@/features/studio/home/TodayView';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function TodayScreen() {
  return <TodayView communityId={useCommunityParams().id} />;
}
