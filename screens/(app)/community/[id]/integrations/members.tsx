/*
 * Lists synced members for the community id read from the params.
 */
import { SyncedMembers } from '@/features/integrations/SyncedMembers';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function SyncedMembersRoute() {
  return <SyncedMembers communityId={useCommunityParams().id} />;
}
