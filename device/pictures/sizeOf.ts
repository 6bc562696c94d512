import { File } from 'expo-file-system';

/** The size of a file on this device in bytes; null when it cannot be read. */
export function sizeOf(uri: string): number | null {
  try {
    const { exists, size } = new File(uri).info();
    return exists ? (size ?? null) : null;
  } catch {
    return null;
  }
}
