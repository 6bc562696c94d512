import { useLoadedPart } from '@/core/boot/useLoadedPart';
import { InCommunityColour } from '@/shell/communities/InCommunityColour';
import { ThreadSkeleton } from '@/shell/skeletons/ThreadSkeleton';

import type { MyChat } from './myChats';

const load = () => import('../chat/room/GroupFeedView');

/** A chat beside the list it was picked from. */
export function OpenChat({ chat: { community, group } }: { chat: MyChat }) {
  const part = useLoadedPart(true, load);
  if (!part) return <ThreadSkeleton />;
  return (
    <InCommunityColour theme={community.theme}>
      <part.GroupFeedView key={group.id} embedded communityId={community.id} groupId={group.id} />
    </InCommunityColour>
  );
}
