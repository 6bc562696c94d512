import { sizeOf } from '@/device/pictures/sizeOf';

/** A finished recording on this device. */
export interface VoiceTake {
  uri: string;
  ms: number;
  mimeType: string;
  /** In bytes; null when nobody knows. */
  size: number | null;
  name: string;
}

const TYPES = { webm: 'audio/webm', '3gp': 'audio/3gpp', wav: 'audio/wav' } as const;

export function mimeOfRecording(uri: string) {
  const ending = /\.(webm|3gp|wav)(\?.*)?$/i.exec(uri)?.[1]?.toLowerCase();
  return ending ? TYPES[ending as keyof typeof TYPES] : 'audio/mp4';
}

const endingOf = (mimeType: string) =>
  Object.entries(TYPES).find(([, type]) => type === mimeType)?.[0] ?? 'm4a';

export async function fileSize(uri: string): Promise<number | null> {
  try {
    const size = sizeOf(uri);
    return size !== null && Number.isFinite(size) && size > 0 ? size : null;
  } catch {
    return null;
  }
}

export async function takeOf(uri: string, ms: number, prefix: string): Promise<VoiceTake> {
  const mimeType = mimeOfRecording(uri);
  return {
    uri,
    ms: Math.max(1, Math.round(ms)),
    mimeType,
    size: await fileSize(uri),
    name: `${prefix}-${Date.now()}.${endingOf(mimeType)}`,
  };
}
