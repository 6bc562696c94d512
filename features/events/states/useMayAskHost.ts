import { useMay } from '@/core/communities/useMay';
import { usePreviewScope } from '@/kit/contexts';

/** The host has nobody to ask, except where they look at the members' side. */
export function useMayAskHost(communityId: string) {
  const isHost = useMay(communityId)('creator');
  return usePreviewScope() !== null || !isHost;
}
