/*
 * Plays a film in a video element that is made here but not put on the page; the view gets it from
 * the engines map. The element's DOM events become the events for onEvent. Their listeners share
 * one abort signal, with which close() ends them together.
 */
import type { OpenPlayer, Player } from './Player';

/** For the view. */
export const engines = new WeakMap<Player, HTMLVideoElement>();

export const openPlayer: OpenPlayer = (url, onEvent, options = {}) => {
  const { loop = false, muted = false, quiet = false, length = 0 } = options;
  const video = document.createElement('video');
  const looks = { playsInline: true, preload: 'auto', disablePictureInPicture: true };
  Object.assign(video, { ...looks, loop, muted, src: url });
  const open = new AbortController();
  const on = (name: keyof HTMLVideoElementEventMap, listener: (event: Event) => void) =>
    video.addEventListener(name, listener, { signal: open.signal });
  let isWaiting = false;
  const waits = (now: boolean) => () => {
    // Before the metadata is in, nothing has been told as ready, so a wait is not told either.
    // Both canplay and playing end a wait, and the later of the two changes nothing.
    if (now === isWaiting || video.readyState === video.HAVE_NOTHING) return;
    isWaiting = now;
    onEvent({ type: 'waiting', isWaiting });
  };
  on('loadedmetadata', () =>
    onEvent({ type: 'ready', length: Number.isFinite(video.duration) ? video.duration : length }),
  );
  // During a seek the `||` stops short and no time is told; seek() has told the new place itself.
  if (!quiet) on('timeupdate', () => video.seeking || onEvent({ type: 'time', at: video.currentTime }));
  on('play', () => onEvent({ type: 'playing', isPlaying: true }));
  on('pause', () => onEvent({ type: 'playing', isPlaying: false }));
  on('waiting', waits(true));
  on('canplay', waits(false));
  on('playing', waits(false));
  on('ended', () => onEvent({ type: 'end' }));
  on('error', () => onEvent({ type: 'failure' }));
  // The browser's menu would offer to save the file.
  on('contextmenu', (event) => event.preventDefault());
  const player: Player = {
    // The promise rejects when the browser forbids playing or a pause comes in between.
    play: () => void video.play().catch(() => undefined),
    pause: () => video.pause(),
    seek(at) {
      video.currentTime = at;
      onEvent({ type: 'seek', at });
    },
    mute(isMuted) {
      video.muted = isMuted;
    },
    close() {
      // The listeners end first, since emptying the element fires events of its own. load()
      // without a source then makes it let go of the film.
      open.abort();
      video.removeAttribute('src');
      video.load();
    },
  };
  engines.set(player, video);
  return player;
};
