import { useMine } from '@/core/communities/useMine';
import { DmColumn } from '@/features/dm/talk/DmColumn';
import { useCommunityParams } from '@/shell/communities/communityParams';
import { InCommunityColour } from '@/shell/communities/InCommunityColour';

import { InboxThreadView } from './InboxThreadView';

/** A thread as a page of its own. */
export function InboxThread() {
  const { id, threadId = '' } = useCommunityParams();
  const theme = useMine(id)?.theme;
  return (
    <InCommunityColour theme={theme}>
      <DmColumn>
        <InboxThreadView communityId={id} threadId={threadId} />
      </DmColumn>
    </InCommunityColour>
  );
}
