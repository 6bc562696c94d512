import { keptFile } from './browserFiles';
import { hex } from '../hex';
import type { UploadFile } from './UploadFile';

const SAMPLE_BYTES = 65_536;

/** What the upload client sends. */
export const uploadBody = async ({ uri, file }: UploadFile): Promise<Blob> =>
  file ?? keptFile(uri)?.blob ?? (await fetch(uri)).blob();

/** A browser reads files part by part by itself. */
export const fileReader = undefined;

/** Tells this file's content from any other, by its size, start and end; null when it cannot be read. */
export async function contentMark(file: UploadFile): Promise<string | null> {
  try {
    const body = await uploadBody(file);
    const sample = new Blob([body.slice(0, SAMPLE_BYTES), body.slice(-SAMPLE_BYTES)]);
    const hash = await crypto.subtle.digest('SHA-256', await sample.arrayBuffer());
    return `${body.size}-${hex(hash)}`;
  } catch {
    return null;
  }
}
