/*
 * Starts a new live session, with an optional 'at' value and group id.
 */
import { NewLive } from '@/features/live/NewLive';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function NewLiveRoute() {
  const { id, at, groupId } = useCommunityParams();
  return <NewLive communityId={id} at={at} groupId={groupId} />;
}
