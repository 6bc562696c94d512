import { useAuth } from '@/core/session/useAuth';
import type { PictureSource } from '@/device/pictures/PictureView';

import { assetUrl, needsToken, type PictureBox } from './assetUrl';

/** Where a picture of this size is fetched, with the person's token where the platform asks for it. */
export function pictureSource(uri: string, box: PictureBox): PictureSource {
  const url = assetUrl(uri, box);
  const token = needsToken(url) && useAuth.getState().session?.accessToken;
  return token ? { uri: url, headers: { authorization: `Bearer ${token}` } } : { uri: url };
}
