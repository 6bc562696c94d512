import { keptFile } from '../files/browserFiles';
import { saveDownload } from '../files/saveDownload';

/** A browser has no photo library: the picture lands among the downloads. */
export const savePhoto = async (uri: string): Promise<void> =>
  saveDownload(uri, keptFile(uri)?.name || 'picture.png');
