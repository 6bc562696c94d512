import type { QueryClient } from '@tanstack/react-query';

import type { MessageAttachment } from '@/contract/groupMessage';
import { assetQuery } from '@/media/assets/useAsset';
import { readyUrl } from '@/media/show/readyUrl';
import { openImage } from '@/media/viewer/openImage';

/** Shows a post's photos large, beginning with the one that was pressed. */
export function openPhotos(client: QueryClient, photos: readonly MessageAttachment[], pressed: number) {
  const urls = photos.map(({ assetId }) => readyUrl(client.getQueryData(assetQuery(assetId).queryKey)));
  // Photos that are not ready are left out, and those behind them move up.
  openImage(urls, urls.slice(0, pressed).filter(Boolean).length);
}
