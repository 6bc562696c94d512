import { useQueries } from '@tanstack/react-query';

import type { MessageAttachment } from '@/contract/groupMessage';
import { assetQuery } from '@/media/assets/useAsset';
import { readyUrl } from '@/media/show/readyUrl';
import { openImage } from '@/media/viewer/openImage';

/** Shows a post's photos large, beginning with the one that was pressed: also those that are not drawn yet. */
export function useOpenPhotos(photos: readonly MessageAttachment[]) {
  const urls = useQueries({
    queries: photos.map(({ assetId }) => assetQuery(assetId)),
    combine: (assets) => assets.map(({ data }) => readyUrl(data)),
  });
  // Photos that are not ready are left out, and those behind them move up.
  return (pressed: number) => openImage(urls, urls.slice(0, pressed).filter(Boolean).length);
}
