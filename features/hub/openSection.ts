import { router } from 'expo-router';

import { useCurrentCommunity } from '@/core/communities/useCurrentCommunity';

import type { HubSection } from './isHubSection';

/** Its page is that of the current community. The address names it, as another one may be chosen before it is seen again. */
export function openSection(communityId: string, section: HubSection, title?: string | null) {
  useCurrentCommunity.getState().set(communityId);
  router.push({
    pathname: '/(app)/hub/[section]',
    params: { section, communityId, ...(title && { title }) },
  });
}
