import { readyUrl } from '../show/readyUrl';
import { useAsset } from './useAsset';
import { useSteadyUrl } from './useSteadyUrl';

/** A stored upload, and its address once there is something to show. */
export function useReadyAsset(assetId: string) {
  const { data: asset, isLoading, isStale } = useAsset(assetId);
  return { asset, isLoading, url: useSteadyUrl(assetId, readyUrl(asset), isStale) };
}
