import { PixelRatio } from 'react-native';

import { API_URL } from '@/core/api/apiUrl';
import { sizedQuery } from '@/core/images/imageSizes';

export interface PictureBox {
  w?: number;
  h?: number;
  /** Other places do not wait for this size: they go on with the one that they have. */
  finer?: boolean;
}

const publicAsset = /\/v1\/public\/assets\/[^/?#]+/;
const privateAsset = /\/v1\/uploads\/assets\/[^/?#]+\/content/;

/** A picture that the platform stores and cuts to size. */
export const isAssetUrl = (url: string) => publicAsset.test(url) || privateAsset.test(url);

/** Only the platform itself is shown the person's access token: any page can name such a path. */
export const needsToken = (url: string) => privateAsset.test(url) && url.startsWith(`${API_URL}/`);

/** The address that a picture of this size is asked at. */
export function assetUrl(uri: string, { w, h, finer }: PictureBox = {}): string {
  const url = uri.startsWith('/') ? API_URL + uri : uri;
  if (!isAssetUrl(url) || (!w && !h)) return url;
  const pixels = (size?: number) => size && PixelRatio.getPixelSizeForLayoutSize(size);
  return `${url}${url.includes('?') ? '&' : '?'}${sizedQuery(finer ? `${url} finer` : url, pixels(w), pixels(h))}`;
}
