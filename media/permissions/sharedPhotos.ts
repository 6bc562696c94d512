/*
 * Reads the recent photos, 30 unless told otherwise, and describes a chosen one as a file for
 * upload.
 */
import { type RecentPhoto, recentPhotos } from '@/device/pictures/recentPhotos';
import type { UploadFile } from '@/device/files/UploadFile';

export const sharedPhotos = (first = 30) => recentPhotos(first);

export async function sharedPhotoFile({
  uri,
  name = `photo-${Date.now()}.jpg`,
  width,
  height,
}: RecentPhoto): Promise<UploadFile | null> {
  // Callers must expect null for a photo without an address.
  if (!uri) return null;
  const mimeType = /\.png$/i.test(name) ? 'image/png' : 'image/jpeg';
  return { uri, name, mimeType, size: null, width, height };
}
