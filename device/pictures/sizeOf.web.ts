import { keptFile } from '../files/browserFiles';

const DATA = /^data:[^,]*?(;base64)?,(.*)$/s;

/** The size of a picked or made file in bytes; null for an address that the app knows nothing of. */
export function sizeOf(uri: string): number | null {
  const kept = keptFile(uri);
  if (kept) return kept.blob.size;
  const [, isBase64, data] = DATA.exec(uri) ?? [];
  if (data === undefined) return null;
  try {
    return isBase64 ? atob(data).length : new TextEncoder().encode(decodeURIComponent(data)).length;
  } catch {
    return null;
  }
}
