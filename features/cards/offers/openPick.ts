import { Platform } from 'react-native';

import { api } from '@/core/api/api';
import { openInBrowser } from '@/device/links/openInBrowser';

/** Counts the click and opens the shop. The platform may know a newer address than the card. */
export async function openPick(communityId: string, pickId: string, url: string) {
  const counted = api.POST('/v1/communities/{communityId}/market/picks/{pickId}/click', {
    params: { path: { communityId, pickId } },
  });
  // Browsers block a tab that opens after a wait.
  await openInBrowser(Platform.OS === 'web' ? url : ((await counted).data?.url ?? url));
}
