/*
 * Runs the member import for the community in the route.
 */
import { ImportMembers } from '@/features/admin/import/ImportMembers';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function ImportRoute() {
  return <ImportMembers communityId={useCommunityParams().id} />;
}
