import { keptFile } from '../files/browserFiles';
import type { StoredPicture } from './shareStoredPicture';

const SAMPLE = 'picture.png';

/** Many browsers on computers share no files. */
export const canSharePictures = async (): Promise<boolean> =>
  navigator.canShare?.({ files: [new File([], SAMPLE, { type: 'image/png' })] }) ?? false;

export async function shareStoredPicture({ uri, title }: StoredPicture) {
  const { blob, name } = keptFile(uri)!;
  try {
    await navigator.share({ files: [new File([blob], name || SAMPLE, { type: blob.type })], title });
  } catch (error) {
    // The person may have turned away.
    if ((error as Error).name !== 'AbortError') throw error;
  }
}
