import type { OpenPlayer, Player } from './Player';

/** For the view. */
export const engines = new WeakMap<Player, HTMLVideoElement>();

export const openPlayer: OpenPlayer = (url, onEvent) => {
  const video = document.createElement('video');
  Object.assign(video, { playsInline: true, preload: 'auto', disablePictureInPicture: true, src: url });
  const open = new AbortController();
  const on = (name: keyof HTMLVideoElementEventMap, listener: (event: Event) => void) =>
    video.addEventListener(name, listener, { signal: open.signal });
  on('loadedmetadata', () =>
    onEvent({ type: 'ready', length: Number.isFinite(video.duration) ? video.duration : 0 }),
  );
  on('timeupdate', () => video.seeking || onEvent({ type: 'time', at: video.currentTime }));
  on('play', () => onEvent({ type: 'playing', isPlaying: true }));
  on('pause', () => onEvent({ type: 'playing', isPlaying: false }));
  on('ended', () => onEvent({ type: 'end' }));
  on('error', () => onEvent({ type: 'failure' }));
  // The browser's menu would offer to save the file.
  on('contextmenu', (event) => event.preventDefault());
  const player: Player = {
    play: () => void video.play().catch(() => undefined),
    pause: () => video.pause(),
    seek(at) {
      video.currentTime = at;
      onEvent({ type: 'seek', at });
    },
    close() {
      open.abort();
      video.removeAttribute('src');
      video.load();
    },
  };
  engines.set(player, video);
  return player;
};
