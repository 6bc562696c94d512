import { createAudioPlayer, setAudioModeAsync } from 'expo-audio';

import { onAppState } from '../appState';
import { keepAwake } from './keepAwake';

export interface SoundState {
  isPlaying: boolean;
  /** In seconds. */
  at: number;
  /** 0 until it is known. */
  length: number;
  /** The line was gone for too long: only one that is opened anew plays on. */
  hasFailed: boolean;
}

export interface Sound {
  play: () => void;
  pause: () => void;
  seek: (seconds: number) => void;
  close: () => void;
}

/** A recording that can be played, and heard of as it plays, from a second on. After its end it starts anew. */
export function openSound(url: string, onState: (state: SoundState) => void, from = 0): Sound {
  const player = createAudioPlayer(url, { updateInterval: 100 });
  if (from) void player.seekTo(from);
  let hasFailed = false;
  let isWanted = false;
  let letSleep: (() => void) | null = null;
  function hold(isPlaying: boolean) {
    if (isPlaying) letSleep ??= keepAwake();
    else {
      letSleep?.();
      letSleep = null;
    }
  }
  const listener = player.addListener(
    'playbackStatusUpdate',
    ({ playing, currentTime, duration, didJustFinish, error }) => {
      hasFailed ||= Boolean(error);
      hold(playing && !didJustFinish);
      onState({
        isPlaying: playing && !didJustFinish,
        at: didJustFinish ? 0 : currentTime,
        length: duration,
        hasFailed,
      });
      if (didJustFinish) {
        player.pause();
        void player.seekTo(0);
      }
    },
  );
  function pause() {
    isWanted = false;
    player.pause();
  }
  // By itself a private voice note goes on aloud when the app is opened again, hours later and among others.
  const stopAway = onAppState((state) => {
    if (state !== 'active') pause();
  });
  return {
    play: () => {
      isWanted = true;
      // Until it has taken this, a phone that is silent plays nothing.
      setAudioModeAsync({ playsInSilentMode: true, interruptionMode: 'doNotMix' })
        .catch(() => undefined)
        .finally(() => isWanted && player.play());
    },
    pause,
    seek: (seconds) => void player.seekTo(seconds),
    close: () => {
      isWanted = false;
      stopAway();
      listener.remove();
      hold(false);
      player.release();
    },
  };
}
