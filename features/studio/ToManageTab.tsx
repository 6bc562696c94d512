import { Stack, useRouter } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

import { useCurrentCommunity } from '@/core/communities/useCurrentCommunity';
import { useMine } from '@/core/communities/useMine';
import { goToTab } from '@/shell/goToTab';
import { PLACE_HREF } from '@/shell/tabs/tabRoutes';

import { toolSectionOf } from './tools/manageTools';
import type { StudioWish } from './useToolTarget';

interface ToManageTabProps extends Pick<StudioWish, 'group' | 'search'> {
  communityId?: string;
}

/** Leads to a community's tools in the studio. */
export function ToManageTab({ communityId, group, search }: ToManageTabProps) {
  const router = useRouter();
  const moderates = useMine(communityId)?.teamRole === 'moderator';
  const lead = useEffectEvent(() => {
    if (communityId) useCurrentCommunity.getState().set(communityId);
    const section = toolSectionOf(group);
    const params = {
      ...(section && { group: section }),
      ...(search === '1' && { search }),
      at: String(Date.now()),
    };
    // A moderator's work has a tab of its own.
    const tab = moderates ? PLACE_HREF.moderation : ({ pathname: '/(app)/(tabs)/studio', params } as const);
    // Kept in the history, this page would jump again on the way back.
    if (router.canGoBack()) goToTab(tab);
    else router.replace(tab);
  });
  useEffect(() => lead(), []);
  return <Stack.Screen options={{ headerShown: false }} />;
}
