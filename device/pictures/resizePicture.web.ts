import { keepFile } from '../files/browserFiles';
import type { Resized } from './resizePicture';

/** A copy of the picture in this size, as a JPEG. */
export async function resizePicture(uri: string, width: number, height: number): Promise<Resized> {
  const image = new Image();
  image.src = uri;
  await image.decode();
  const canvas = document.createElement('canvas');
  Object.assign(canvas, { width, height });
  const pen = canvas.getContext('2d')!;
  // A JPEG knows no transparency: without a ground it would turn black.
  pen.fillStyle = '#FFFFFF';
  pen.fillRect(0, 0, width, height);
  pen.imageSmoothingQuality = 'high';
  pen.drawImage(image, 0, 0, width, height);
  const blob = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', 0.8));
  if (!blob) throw new Error('The browser gave no picture');
  return { uri: keepFile(blob, 'ImageManipulator'), width, height };
}

/** The browser tells the size of each picture that it can draw. */
export const fitPicture = async (_uri: string, _long: number, _short: number): Promise<Resized> => {
  throw new Error('The browser cannot draw this picture');
};
