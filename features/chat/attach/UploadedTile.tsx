import type { ComponentProps } from 'react';

import { useAsset } from '@/media/assets/useAsset';

import { MediaTile } from './MediaTile';

interface UploadedTileProps extends Omit<ComponentProps<typeof MediaTile>, 'uri'> {
  assetId: string;
  /** Where it lies on this device. Not known of one that was added before the app ended. */
  uri?: string;
}

/** A photo or a film that is up, and goes out with what is written. */
export function UploadedTile({ assetId, uri, ...tile }: UploadedTileProps) {
  const asset = useAsset(uri ? '' : assetId).data;
  return <MediaTile {...tile} uri={uri ?? asset?.downloadUrl ?? ''} />;
}
