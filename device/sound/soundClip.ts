import { createAudioPlayer, setAudioModeAsync } from 'expo-audio';

export interface SoundClip {
  play: () => void;
  toStart: () => Promise<void>;
}

/** A short sound of the app's own, beside whatever else is playing and silent when the phone is. */
export function soundClip(source: number, volume: number): SoundClip {
  setAudioModeAsync({
    playsInSilentMode: false,
    interruptionMode: 'mixWithOthers',
    shouldPlayInBackground: false,
  }).catch(() => undefined);
  const player = createAudioPlayer(source);
  player.volume = volume;
  return { play: () => player.play(), toStart: () => player.seekTo(0) };
}
