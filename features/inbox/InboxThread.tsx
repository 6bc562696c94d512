import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { DmColumn } from '@/features/dm/talk/DmColumn';
import { useCommunityParams } from '@/shell/communities/communityParams';
import { InCommunityColour } from '@/shell/communities/InCommunityColour';

import { InboxThreadView } from './InboxThreadView';

/** A thread as a page of its own. */
export function InboxThread() {
  const { id, threadId = '' } = useCommunityParams();
  const theme = useMyCommunities().all.find((community) => community.id === id)?.theme;
  return (
    <InCommunityColour theme={theme}>
      <DmColumn>
        <InboxThreadView communityId={id} threadId={threadId} />
      </DmColumn>
    </InCommunityColour>
  );
}
