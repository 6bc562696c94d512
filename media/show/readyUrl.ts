import type { Asset } from '@/contract/asset';

/** Where the content is, once there is something to show. */
export const readyUrl = (asset: Asset | undefined) =>
  asset?.status === 'ready' ? (asset.downloadUrl ?? null) : null;
