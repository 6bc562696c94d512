import type { Sound, SoundState } from './openSound';

const EVENTS = ['play', 'pause', 'timeupdate', 'loadedmetadata', 'ended', 'error'];

/** A recording that can be played, and heard of as it plays, from a second on. After its end it starts anew. */
export function openSound(url: string, onState: (state: SoundState) => void, from = 0): Sound {
  const audio = new Audio(url);
  if (from) audio.currentTime = from;
  const tell = () =>
    onState({
      isPlaying: !audio.paused && !audio.ended && !audio.error,
      at: audio.ended ? 0 : audio.currentTime,
      // Recordings of a browser do not know their own length.
      length: Number.isFinite(audio.duration) ? audio.duration : 0,
      hasFailed: Boolean(audio.error),
    });
  for (const event of EVENTS) audio.addEventListener(event, tell);
  return {
    play: () => void audio.play().catch(tell),
    pause: () => audio.pause(),
    seek: (seconds) => {
      audio.currentTime = seconds;
    },
    close: () => {
      for (const event of EVENTS) audio.removeEventListener(event, tell);
      audio.pause();
      audio.removeAttribute('src');
    },
  };
}
