import { router } from 'expo-router';

import { useCurrentCommunity } from '@/core/communities/useCurrentCommunity';

import type { HubSection } from './isHubSection';

/** The address names no community: the page shows the current one. */
export function openSection(communityId: string, section: HubSection, title?: string | null) {
  useCurrentCommunity.getState().set(communityId);
  router.push({ pathname: '/(app)/hub/[section]', params: { section, ...(title && { title }) } });
}
