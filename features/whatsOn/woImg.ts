import { publicAssetUrl } from '@/media/publicAssetUrl';

/** The address of a picture of what's on. Those of the sample cards come with the app. */
export function woImg(path: string | null | undefined) {
  if (!path) return null;
  if (path.startsWith('/wo-fixtures/')) return `${globalThis.location?.origin ?? ''}${path}`;
  return path.startsWith('http') ? path : publicAssetUrl(path);
}
