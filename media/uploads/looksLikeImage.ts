import { firstBytes } from '@/device/files/readFile';
import type { UploadFile } from '@/device/files/UploadFile';

const FTYP_PICTURES = ['heic', 'heix', 'hevc', 'mif1', 'msf1', 'avif', 'avis', 'heif'];

/** Whether a file that begins with these 12 bytes is a picture, whatever its name says. */
export function looksLikeImage(bytes: ArrayLike<number>) {
  const text = String.fromCharCode(...Array.from(bytes).slice(0, 12));
  const brand = text.slice(8, 12);
  return (
    text.startsWith('\u00FF\u00D8\u00FF') ||
    text.startsWith('\u0089PNG') ||
    text.startsWith('GIF') ||
    (text.startsWith('RIFF') && brand === 'WEBP') ||
    (text.slice(4, 8) === 'ftyp' && FTYP_PICTURES.includes(brand))
  );
}

export const isImageFile = (file: UploadFile) => firstBytes(file, 12).then(looksLikeImage, () => false);
