import { Stack } from 'expo-router';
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
  const lead = useEffectEvent(() => {
    if (communityId) useCurrentCommunity.getState().set(communityId);
    const section = toolSectionOf(group);
    const params = {
      ...(section && { group: section }),
      ...(search === '1' && { search }),
      at: String(Date.now()),
    };
    goToTab({ pathname: '/(app)/(tabs)/studio', params });
  });
  useEffect(() => lead(), []);
  return <Stack.Screen options={{ headerShown: false }} />;
}
