import { Stack, useRouter } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

import { useCurrentCommunity } from '@/core/communities/useCurrentCommunity';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { goToTab } from '@/shell/goToTab';
import { ManageSkeleton } from '@/shell/skeletons/ManageSkeleton';
import { PLACE_HREF } from '@/shell/tabs/tabRoutes';

import { toolSectionOf } from './tools/manageTools';
import type { StudioWish } from './useToolTarget';

interface ToManageTabProps extends Pick<StudioWish, 'group' | 'search'> {
  communityId?: string;
}

/** Leads to a community's tools in the studio. */
export function ToManageTab({ communityId, group, search }: ToManageTabProps) {
  const router = useRouter();
  const { all, query } = useMyCommunities();
  const moderates = all.some(({ id, teamRole }) => id === communityId && teamRole === 'moderator');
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
  // A link may open the app anew, before it knows what the person does where.
  const waits = query.isLoading;
  useEffect(() => {
    if (!waits) lead();
  }, [waits]);
  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      {waits ? <ManageSkeleton /> : null}
    </>
  );
}
