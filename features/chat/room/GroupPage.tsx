import type { ReactNode } from 'react';

import { useCommunity } from '@/core/communities/useCommunity';
import { InCommunityColour } from '@/shell/communities/InCommunityColour';

import { WideGroupView } from './WideGroupView';

interface GroupPageProps {
  communityId: string;
  groupId: string;
  children: ReactNode;
}

/** A page about a group's chat: in its community's colour, and beside the community where there is room. */
export function GroupPage({ communityId, groupId, children }: GroupPageProps) {
  const { data: community } = useCommunity(communityId);
  return (
    <InCommunityColour theme={community?.theme}>
      <WideGroupView communityId={communityId} groupId={groupId} community={community}>
        {children}
      </WideGroupView>
    </InCommunityColour>
  );
}
