/*
 * Shows the integrations page, scoped to the community in the route.
 */
import { Integrations } from '@/features/integrations/Integrations';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function IntegrationsRoute() {
  return <Integrations communityId={useCommunityParams().id} />;
}
