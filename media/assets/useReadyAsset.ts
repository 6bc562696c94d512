import { useState } from 'react';

import { readyUrl } from '../show/readyUrl';
import { useAsset } from './useAsset';

/**
 * A stored upload, and its address once there is something to show. The address stays while a frame is in
 * sight: each look-up signs a new one, and a film would begin again. One that was saved long ago may have run out,
 * and serves only until the next comes.
 */
export function useReadyAsset(assetId: string) {
  const { data: asset, isLoading, isStale } = useAsset(assetId);
  const known = readyUrl(asset);
  const fresh = isStale ? null : known;
  const [held, setHeld] = useState({ assetId, url: fresh });
  const isHeld = held.assetId === assetId && held.url !== null;
  if (held.assetId !== assetId || (!isHeld && fresh)) setHeld({ assetId, url: fresh });
  return { asset, isLoading, url: isHeld ? held.url : known };
}
