import { Stack } from 'expo-router';
import type { ReactNode } from 'react';

import { TeamPage } from '@/shell/frame/TeamOnly';

/** Opens a writing page to the community's team alone, in the community's colours. */
export function ComposeRoute({ communityId, children }: { communityId: string; children: ReactNode }) {
  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <TeamPage key={communityId} communityId={communityId}>
        {children}
      </TeamPage>
    </>
  );
}
