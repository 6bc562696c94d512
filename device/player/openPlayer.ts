import { createVideoPlayer, type VideoPlayer } from 'expo-video';

import type { OpenPlayer, Player } from './Player';

/** For the view. */
export const engines = new WeakMap<Player, VideoPlayer>();

/** It stands still until it is told to play. */
export const openPlayer: OpenPlayer = (url, onEvent) => {
  const engine = createVideoPlayer(url);
  engine.timeUpdateEventInterval = 0.25;
  // It is "ready" anew after every seek and every wait for data.
  let isReady = false;
  const listeners = [
    engine.addListener('statusChange', ({ status }) => {
      if (status === 'error') onEvent({ type: 'failure' });
      if (status !== 'readyToPlay' || isReady) return;
      isReady = true;
      onEvent({ type: 'ready', length: engine.duration });
    }),
    engine.addListener('timeUpdate', ({ currentTime }) => {
      if (engine.playing) onEvent({ type: 'time', at: currentTime });
    }),
    engine.addListener('playingChange', ({ isPlaying }) => onEvent({ type: 'playing', isPlaying })),
    engine.addListener('playToEnd', () => {
      if (isReady) onEvent({ type: 'end' });
    }),
  ];
  let isOpen = true;
  const player: Player = {
    play() {
      if (isOpen) engine.play();
    },
    pause() {
      if (isOpen) engine.pause();
    },
    seek(at) {
      if (!isOpen) return;
      engine.currentTime = at;
      onEvent({ type: 'seek', at });
    },
    close() {
      isOpen = false;
      engines.delete(player);
      for (const listener of listeners) listener.remove();
      engine.release();
    },
  };
  engines.set(player, engine);
  return player;
};
