import { createVideoPlayer } from 'expo-video';

const PATIENCE_MS = 5000;

/** The length of a film or a sound in seconds; nothing when it cannot be read in time. */
export async function mediaLength(uri: string): Promise<number | undefined> {
  const player = createVideoPlayer(uri);
  try {
    return await new Promise<number | undefined>((resolve) => {
      const late = setTimeout(() => resolve(undefined), PATIENCE_MS);
      const listener = player.addListener('statusChange', ({ status }) => {
        if (status !== 'readyToPlay' && status !== 'error') return;
        clearTimeout(late);
        listener.remove();
        resolve(status === 'readyToPlay' ? player.duration : undefined);
      });
    });
  } finally {
    player.release();
  }
}
