import type { VideoPlayer } from 'expo-video';

const PATIENCE_MS = 5000;

/** Waits until a player knows its film; false when it never does. */
export const playerReady = (player: VideoPlayer) =>
  new Promise<boolean>((resolve) => {
    const settle = (isReady: boolean) => {
      clearTimeout(late);
      listener.remove();
      resolve(isReady);
    };
    const late = setTimeout(() => settle(false), PATIENCE_MS);
    const listener = player.addListener('statusChange', ({ status }) => {
      if (status === 'readyToPlay' || status === 'error') settle(status === 'readyToPlay');
    });
  });
