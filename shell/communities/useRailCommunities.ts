import { router } from 'expo-router';

import { unreadOf } from '@/core/communities/unreadOf';
import { useCurrent } from '@/core/communities/useCurrent';
import { useCurrentCommunity } from '@/core/communities/useCurrentCommunity';

import { goToTab } from '../goToTab';
import { PLACE_HREF } from '../tabs/tabRoutes';
import type { RailCommunity } from '../wide/RailItem';
import { accentOf, logoOf } from './communityLook';

/** My communities for a rail. Pressed, one becomes the current one and shows its page. */
export function useRailCommunities(): RailCommunity[] {
  const { all, current } = useCurrent();
  return all.map((community) => ({
    key: community.id,
    name: community.name,
    logoUri: logoOf(community),
    unread: unreadOf(community),
    accent: accentOf(community.theme),
    on: community === current,
    onPress: () => {
      // What the person reads meanwhile stays that of their own community.
      if (community.communityStatus === 'suspended')
        return router.push({ pathname: '/(app)/community-suspended/[id]', params: { id: community.id } });
      useCurrentCommunity.getState().set(community.id);
      return goToTab(PLACE_HREF.community);
    },
  }));
}
