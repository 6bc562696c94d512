import { CryptoDigestAlgorithm, digestStringAsync } from 'expo-crypto';
import { DownloadTask, File } from 'expo-file-system';

import { backOnline } from '../backOnline';

/** How long a download on its way waits for a network to come back. */
const PATIENCE_MS = 180_000;

const running = new Map<string, Promise<string>>();

/** Goes on as long as each try brings more of the file, or the network comes back. */
async function fill(part: File, url: string, headers?: Record<string, string>) {
  const arrived = () => (part.exists ? part.size : 0);
  for (;;) {
    const had = arrived();
    const state = { url, headers, fileUri: part.uri, isDirectory: false, resumeData: String(had) };
    try {
      if (had) await DownloadTask.fromSavable(state).resumeAsync();
      else await new DownloadTask(url, part, { headers }).downloadAsync();
      return;
    } catch (failure) {
      // Nothing is left to come: the app was ended before the whole file had its name.
      if (had && String(failure).includes('HTTP 416')) part.delete();
      else if (arrived() <= had && !(await backOnline(PATIENCE_MS))) throw failure;
    }
  }
}

/** What has arrived stays when the line breaks, and the next press goes on from there. Gives the file's address. */
export async function downloadInto(file: File, url: string, headers?: Record<string, string>) {
  const name = await digestStringAsync(CryptoDigestAlgorithm.SHA256, url);
  async function download() {
    const part = new File(file.parentDirectory, `${name}.part`);
    await fill(part, url, headers);
    await part.move(file, { overwrite: true });
    return file.uri;
  }
  const uri = running.get(name) ?? download().finally(() => running.delete(name));
  running.set(name, uri);
  return uri;
}
