import { File } from 'expo-file-system';

import type { UploadFile } from './UploadFile';
import { orWindowsText } from './windowsText';

/** The whole file as text. */
export const readTextFile = async (file: UploadFile): Promise<string> =>
  orWindowsText(await new File(file.uri).text(), () => readBytes(file));

export const readBytes = ({ uri }: UploadFile): Promise<Uint8Array> => new File(uri).bytes();

export const readBase64 = ({ uri }: UploadFile): Promise<string> => new File(uri).base64();

/** They tell what a file is, whatever its name says. */
export async function firstBytes({ uri }: UploadFile, count: number): Promise<Uint8Array> {
  const handle = new File(uri).open();
  try {
    return await handle.readBytes(Math.min(count, handle.size ?? 0));
  } finally {
    handle.close();
  }
}
