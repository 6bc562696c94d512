import { mediaLength } from '@/device/sound/mediaLength';

/** The length of a film or a sound in whole seconds; null when it cannot be read. */
export async function videoDurationSeconds(uri: string): Promise<number | null> {
  const seconds = await mediaLength(uri).catch(() => undefined);
  return seconds && Number.isFinite(seconds) ? Math.round(seconds) : null;
}

export const mediaDurationSeconds = async (uri: string, mimeType: string) =>
  /^(audio|video)\//.test(mimeType) ? videoDurationSeconds(uri) : null;
