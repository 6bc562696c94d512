/*
 * Renders the intake tool for the community in the route.
 */
import { IntakeTool } from '@/features/intake/manage/IntakeTool';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function IntakeRoute() {
  return <IntakeTool communityId={useCommunityParams().id} />;
}
