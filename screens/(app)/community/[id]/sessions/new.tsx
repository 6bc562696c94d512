/*
 * Creates a session for a community. The form renders before the community has loaded, with an
 * empty name until then.
 */
import { useCommunity } from '@/core/communities/useCommunity';
import { NewSession } from '@/features/sessions/NewSession';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function NewSessionPage() {
  const { id } = useCommunityParams();
  const { data: community } = useCommunity(id);
  return <NewSession communityId={id} communityName={community?.name ?? ''} />;
}
