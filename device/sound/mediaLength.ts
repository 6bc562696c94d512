import { createVideoPlayer } from 'expo-video';

import { playerReady } from './playerReady';

/** The length of a film or a sound in seconds; nothing when it cannot be read in time. */
export async function mediaLength(uri: string): Promise<number | undefined> {
  const player = createVideoPlayer(uri);
  try {
    return (await playerReady(player)) ? player.duration : undefined;
  } finally {
    player.release();
  }
}
