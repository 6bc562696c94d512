import type { ReactNode } from 'react';

import { useCommunity } from '@/core/communities/useCommunity';
import { useWideShell } from '@/kit/layout/windowKind';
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
  const inShell = useWideShell();
  return (
    <InCommunityColour theme={community?.theme}>
      {inShell ? (
        <WideGroupView communityId={communityId} groupId={groupId} community={community}>
          {children}
        </WideGroupView>
      ) : (
        children
      )}
    </InCommunityColour>
  );
}
