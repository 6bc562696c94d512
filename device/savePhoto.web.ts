import { keptFile } from './browserFiles';
import { saveDownload } from './saveDownload';

/** A browser has no photo library: the picture lands among the downloads. */
export const savePhoto = async (uri: string): Promise<void> =>
  saveDownload(uri, keptFile(uri)?.name || 'picture.png');
