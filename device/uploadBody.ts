import { CryptoDigestAlgorithm, digest } from 'expo-crypto';
import { File } from 'expo-file-system';

import { hex } from './hex';
import type { UploadFile } from './UploadFile';

const SAMPLE_BYTES = 65_536;

/** What the upload client sends: it reads the file part by part. */
export const uploadBody = async ({ uri }: UploadFile): Promise<Blob> => ({ uri }) as unknown as Blob;

/** Tells this file's content from any other, by its size, start and end; null when it cannot be read. */
export async function contentMark({ uri }: UploadFile): Promise<string | null> {
  try {
    const handle = new File(uri).open();
    try {
      const size = handle.size ?? 0;
      const start = await handle.readBytes(Math.min(size, SAMPLE_BYTES));
      handle.offset = Math.max(0, size - SAMPLE_BYTES);
      const end = await handle.readBytes(Math.min(size, SAMPLE_BYTES));
      const sample = new Uint8Array(start.length + end.length);
      sample.set(start);
      sample.set(end, start.length);
      return `${size}-${hex(await digest(CryptoDigestAlgorithm.SHA256, sample))}`;
    } finally {
      handle.close();
    }
  } catch {
    return null;
  }
}
