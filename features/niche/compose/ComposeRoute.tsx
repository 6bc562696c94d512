import { Stack } from 'expo-router';
import type { ReactNode } from 'react';

import { useCommunity } from '@/core/communities/useCommunity';
import { useCommunityTheme } from '@/kit/theme/useCommunityTheme';
import { TeamPage } from '@/shell/frame/TeamOnly';

/** Opens a writing page to the community's team alone, in the community's colours. */
export function ComposeRoute({ communityId, children }: { communityId: string; children: ReactNode }) {
  useCommunityTheme(useCommunity(communityId).data);
  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <TeamPage key={communityId} communityId={communityId}>
        {children}
      </TeamPage>
    </>
  );
}
