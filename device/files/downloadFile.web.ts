import { dropFile, keepFile, keptFiles } from './browserFiles';

/** Keeps a downloaded picture in memory and gives its address. The newest of a name stays. */
export async function downloadFile(url: string, folder: string, name: string): Promise<string> {
  const answer = await fetch(url);
  const blob = await answer.blob();
  // A web host may answer any address with its start page.
  if (!answer.ok || !blob.type.startsWith('image/')) throw new Error(`No picture came: ${answer.status}`);
  for (const older of keptFiles()) {
    if (older.folder === folder && older.name === name) dropFile(older.uri);
  }
  return keepFile(blob, folder, name);
}
