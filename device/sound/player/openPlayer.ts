/*
 * Opens a film in an expo-video player and turns its native events into the fewer, plainer ones
 * that onEvent gets. The flags in the closure drop repeats and make every method but close() do
 * nothing once the player is closed. The view finds the engine behind a player through the engines
 * map until close() takes it out.
 */
import { createVideoPlayer, type VideoPlayer } from 'expo-video';

import type { OpenPlayer, Player } from './Player';

/** For the view. */
export const engines = new WeakMap<Player, VideoPlayer>();

/** What a film that plays has loaded ahead, in seconds. */
const PLAYING_BUFFER_S = 20;

function loadAhead(engine: VideoPlayer, seconds: number) {
  try {
    engine.bufferOptions = { ...engine.bufferOptions, preferredForwardBufferDuration: seconds };
  } catch {
    // It plays all the same.
  }
}

/** It stands still until it is told to play. */
export const openPlayer: OpenPlayer = (url, onEvent, options = {}) => {
  const { loop = false, muted = false, ahead, quiet = false, length = 0 } = options;
  const engine = createVideoPlayer(url);
  engine.loop = loop;
  engine.muted = muted;
  // An interval of 0 turns the time events off; otherwise they come four times a second.
  engine.timeUpdateEventInterval = quiet ? 0 : 0.25;
  if (ahead !== undefined) loadAhead(engine, ahead);

  // It is "ready" anew after every seek and every wait for data.
  let isReady = false;
  let isWaiting = false;
  let isPlaying = false;
  // pause() and playingChange can both report the same stop; the second report is dropped here.
  function tellPlaying(now: boolean) {
    if (now === isPlaying) return;
    isPlaying = now;
    onEvent({ type: 'playing', isPlaying });
  }
  const listeners = [
    engine.addListener('statusChange', ({ status }) => {
      if (status === 'error') onEvent({ type: 'failure' });
      const waits = status === 'loading';
      // Loading before the first "ready" is not told as a wait. The statuses loading, readyToPlay,
      // loading, readyToPlay give ready, waiting, and waiting no more.
      if (isReady && waits !== isWaiting) {
        isWaiting = waits;
        onEvent({ type: 'waiting', isWaiting });
      }
      if (status !== 'readyToPlay' || isReady) return;
      isReady = true;
      // A duration of 0 or NaN fails the comparison, and the caller's length stands in.
      onEvent({ type: 'ready', length: engine.duration > 0 ? engine.duration : length });
    }),
    engine.addListener('timeUpdate', ({ currentTime }) => {
      if (engine.playing) onEvent({ type: 'time', at: currentTime });
    }),
    engine.addListener('playingChange', (event) => {
      // A stop while data loads is a wait, not a pause, so isPlaying stays true through it.
      if (event.isPlaying || engine.status !== 'loading') tellPlaying(event.isPlaying);
    }),
    engine.addListener('playToEnd', () => {
      if (isReady && !loop) onEvent({ type: 'end' });
    }),
  ];
  let isOpen = true;
  const player: Player = {
    play() {
      if (!isOpen) return;
      if (ahead !== undefined) loadAhead(engine, PLAYING_BUFFER_S);
      engine.play();
    },
    pause() {
      if (!isOpen) return;
      engine.pause();
      // While it waits for data it says nothing of this itself.
      tellPlaying(false);
    },
    seek(at) {
      if (!isOpen) return;
      engine.currentTime = at;
      onEvent({ type: 'seek', at });
    },
    mute(isMuted) {
      if (isOpen) engine.muted = isMuted;
    },
    close() {
      isOpen = false;
      engines.delete(player);
      // The listeners go before the engine, so nothing that its release sets off reaches onEvent.
      for (const listener of listeners) listener.remove();
      engine.release();
    },
  };
  engines.set(player, engine);
  return player;
};
