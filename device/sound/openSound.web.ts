import type { Sound, SoundState } from './openSound';

const EVENTS = ['play', 'pause', 'timeupdate', 'loadedmetadata', 'ended'];

/** A recording that can be played, and heard of as it plays. After its end it starts anew. */
export function openSound(url: string, onState: (state: SoundState) => void): Sound {
  const audio = new Audio(url);
  const tell = () =>
    onState({
      isPlaying: !audio.paused && !audio.ended,
      at: audio.ended ? 0 : audio.currentTime,
      // Recordings of a browser do not know their own length.
      length: Number.isFinite(audio.duration) ? audio.duration : 0,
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
