import { firstBytes } from '@/device/files/readFile';
import { fitPicture, resizePicture } from '@/device/pictures/resizePicture';
import { sizeOf } from '@/device/pictures/sizeOf';
import type { UploadFile } from '@/device/files/UploadFile';

const LONG_SIDE = 1600;
/** In a long screenshot that is made narrower, nobody can read the words. */
const SHORT_SIDE = 720;

/** A camera writes into the head of its photos where they were taken. What is drawn anew has no such head. */
const mayTellPlace = async (file: UploadFile) =>
  // These name their parts first, and have many.
  /^image\/hei[cf]$/.test(file.mimeType) ||
  (file.mimeType === 'image/jpeg' &&
    firstBytes(file, 1024).then(
      (bytes) => String.fromCharCode(...bytes).includes('Exif'),
      () => false,
    ));

/**
 * Pictures go up no larger than anyone looks at them, and without the place. One that cannot be resized goes up as it is.
 */
export async function shrinkForUpload(file: UploadFile): Promise<UploadFile> {
  const { uri, name, mimeType, width = 0, height = 0 } = file;
  if (!mimeType.startsWith('image/') || mimeType === 'image/gif') return file;
  const scale = Math.min(
    1,
    Math.max(LONG_SIDE / Math.max(width, height), SHORT_SIDE / Math.min(width, height)),
  );
  // What is picked among the phone's files comes without its size.
  const isKnown = width > 0 && height > 0;
  if ((!isKnown || scale === 1) && !(await mayTellPlace(file))) return { ...file, size: sizeOf(uri) };
  try {
    const small = isKnown
      ? await resizePicture(uri, Math.round(width * scale), Math.round(height * scale))
      : await fitPicture(uri, LONG_SIDE, SHORT_SIDE);
    return {
      ...file,
      ...small,
      name: `${name.replace(/\.[a-z\d]+$/i, '')}.jpg`,
      mimeType: 'image/jpeg',
      size: sizeOf(small.uri),
      // The browser's own file is the large one.
      file: undefined,
    };
  } catch {
    return file;
  }
}
