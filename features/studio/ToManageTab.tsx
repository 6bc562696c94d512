import { Stack, useRouter } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

import { useCurrentCommunity } from '@/core/communities/useCurrentCommunity';
import { goToTab } from '@/shell/goToTab';

import { toolSectionOf } from './tools/manageTools';
import type { StudioWish } from './useToolTarget';

interface ToManageTabProps extends Pick<StudioWish, 'group' | 'search'> {
  communityId?: string;
}

/** Leads to a community's tools in the studio. */
export function ToManageTab({ communityId, group, search }: ToManageTabProps) {
  const router = useRouter();
  const lead = useEffectEvent(() => {
    if (communityId) useCurrentCommunity.getState().set(communityId);
    const section = toolSectionOf(group);
    const params = {
      ...(section && { group: section }),
      ...(search === '1' && { search }),
      at: String(Date.now()),
    };
    const studio = { pathname: '/(app)/(tabs)/studio', params } as const;
    // Kept in the history, this page would jump again on the way back.
    if (router.canGoBack()) goToTab(studio);
    else router.replace(studio);
  });
  useEffect(() => lead(), []);
  return <Stack.Screen options={{ headerShown: false }} />;
}
