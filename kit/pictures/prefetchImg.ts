import { prefetchPicture } from '@/device/pictures/PictureView';

import type { PictureBox } from './assetUrl';
import { pictureSource } from './pictureSource';
import { noteSeen } from './seenPictures';

/** Loads a picture at the size it will be drawn at. */
export function prefetchImg(uri: string | null | undefined, box: PictureBox = {}): void {
  if (!uri) return;
  const source = pictureSource(uri, box);
  void prefetchPicture(source).then((isLoaded) => isLoaded && noteSeen(source.uri));
}
