import { CryptoDigestAlgorithm, digest } from 'expo-crypto';
import { Directory, File, Paths } from 'expo-file-system';
import type { UploadOptions } from 'tus-js-client';

import { hex } from '../hex';
import type { UploadFile } from './UploadFile';

const SAMPLE_BYTES = 65_536;
/** As much of a film as is in memory at a time. */
const COPY_BYTES = 1_048_576;

let parts = 0;

/** What the upload client sends: `fileReader` reads it part by part. */
export const uploadBody = async ({ uri }: UploadFile): Promise<Blob> => ({ uri }) as unknown as Blob;

/** Writes a part of a file into one of its own, in a folder that is swept if the upload is broken off. */
async function copyPart(uri: string, start: number, end: number) {
  const folder = new Directory(Paths.cache, 'shared');
  folder.create({ intermediates: true, idempotent: true });
  const part = new File(folder, `part-${Date.now()}-${(parts += 1)}`);
  part.create();
  const handle = new File(uri).open();
  try {
    handle.offset = start;
    for (let left = end - start; left > 0; left -= COPY_BYTES)
      await part.write(await handle.readBytes(Math.min(left, COPY_BYTES)), { append: true });
  } finally {
    handle.close();
  }
  return part;
}

/**
 * Gives the upload client the address of each part, which the phone then sends from its disk. By itself the client
 * reads the whole file into memory, and bytes would be turned into text first, which holds up a cheap phone.
 */
export const fileReader: UploadOptions['fileReader'] = {
  openFile: async ({ uri }: UploadFile) => {
    const { exists, size } = new File(uri);
    if (!exists) throw new Error('The file is gone');
    let part: File | undefined;
    const drop = () => {
      if (part?.exists) part.delete();
      part = undefined;
    };
    return {
      size,
      slice: async (start, end) => {
        drop();
        const isWhole = start === 0 && end >= size && uri.startsWith('file:');
        if (!isWhole) part = await copyPart(uri, start, end);
        return { value: part ? { uri: part.uri, size: part.size } : { uri, size }, done: end >= size };
      },
      close: drop,
    };
  },
};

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
