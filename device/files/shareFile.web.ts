import { dropFile, keepFile, keptFiles } from './browserFiles';
import { downloadBlob } from './downloadBlob';
import { saveDownload } from './saveDownload';
import type { FileToShare } from './shareFile';

/**
 * Offers the file to other apps where the browser can, else saves it. So it does with one that is to be read: browsers
 * open what they have saved, and their share window only sends it on. Gives its address.
 */
export async function shareFile(wanted: FileToShare): Promise<string> {
  const { name, data, headers, mimeType, title, opens } = wanted;
  const content = data instanceof URL ? await downloadBlob(data, headers) : (data as BlobPart);
  const file = new File([content], name, { type: mimeType });
  for (const older of keptFiles()) {
    if (older.folder === 'shared' && older.name === name) dropFile(older.uri);
  }
  const uri = keepFile(file, 'shared', name);
  if (opens || !navigator.canShare?.({ files: [file] })) {
    saveDownload(uri, name);
    return uri;
  }
  try {
    await navigator.share({ files: [file], title });
  } catch (error) {
    // The person may have turned away. Any other refusal is the browser's: the press was too long ago.
    if ((error as Error).name !== 'AbortError') saveDownload(uri, name);
  }
  return uri;
}
