import { whenKnown } from '../whenKnown';

/** The length of a film or a sound in seconds; nothing when it cannot be read in time. */
export async function mediaLength(uri: string): Promise<number | undefined> {
  const media = document.createElement('video');
  media.preload = 'metadata';
  return (await whenKnown(media, uri)) ? media.duration : undefined;
}
