import { backOnline } from '../backOnline';

/** How long a download on its way waits for a network to come back. */
const PATIENCE_MS = 180_000;

/** Reads a file into the browser's memory. After a break it goes on from what has arrived. */
export async function downloadBlob(url: URL, headers?: Record<string, string>): Promise<Blob> {
  let parts: BlobPart[] = [];
  let arrived = 0;
  for (;;) {
    const had = arrived;
    try {
      const answer = await fetch(url, { headers: { ...headers, ...(had && { range: `bytes=${had}-` }) } });
      if (!answer.ok) throw new Error(`No file came: ${answer.status}`);
      if (answer.status !== 206) {
        parts = [];
        arrived = 0;
      }
      const reader = answer.body!.getReader();
      for (let next = await reader.read(); !next.done; next = await reader.read()) {
        parts.push(next.value);
        arrived += next.value.length;
      }
      return new Blob(parts);
    } catch (failure) {
      if (arrived <= had && !(await backOnline(PATIENCE_MS))) throw failure;
    }
  }
}
