import { createVideoPlayer } from 'expo-video';

import { openPlayer } from './openPlayer';
import type { PlayerEvent, PlayerOptions } from './Player';

jest.mock('expo-video', () => ({ createVideoPlayer: jest.fn() }));

/** The phone's engine, which is told by hand what becomes of its film. */
function openFilm(options?: PlayerOptions) {
  const listeners: Record<string, (event: object) => void> = {};
  const engine = {
    status: 'loading',
    playing: false,
    duration: -9e15,
    bufferOptions: { minBufferForPlayback: 1 },
    addListener: (name: string, listener: (event: object) => void) => {
      listeners[name] = listener;
      return { remove: () => delete listeners[name] };
    },
    play: jest.fn(),
    pause: jest.fn(),
    release: jest.fn(),
  };
  jest.mocked(createVideoPlayer).mockReturnValue(engine as never);
  const heard: PlayerEvent[] = [];
  const player = openPlayer('film', (event) => heard.push(event), options);
  const become = (status: string, isPlaying: boolean) => {
    engine.status = status;
    listeners.statusChange!({ status });
    if (isPlaying !== engine.playing) listeners.playingChange!({ isPlaying });
    engine.playing = isPlaying;
  };
  return { engine, player, become, end: () => listeners.playToEnd!({}), heard: () => heard.splice(0) };
}

test('a film that waits for data is not paused, unless somebody pauses it then', () => {
  const { player, become, heard } = openFilm({ length: 42 });
  player.play();
  become('readyToPlay', true);
  expect(heard()).toEqual([
    { type: 'ready', length: 42 },
    { type: 'playing', isPlaying: true },
  ]);
  become('loading', false);
  become('readyToPlay', true);
  expect(heard()).toEqual([
    { type: 'waiting', isWaiting: true },
    { type: 'waiting', isWaiting: false },
  ]);
  become('loading', false);
  player.pause();
  become('readyToPlay', false);
  expect(heard()).toEqual([
    { type: 'waiting', isWaiting: true },
    { type: 'playing', isPlaying: false },
    { type: 'waiting', isWaiting: false },
  ]);
});

test('a film of a feed loads little until it plays, and has no end', () => {
  const { engine, player, become, end, heard } = openFilm({ ahead: 4, loop: true, muted: true, quiet: true });
  expect(engine).toMatchObject({ loop: true, muted: true, timeUpdateEventInterval: 0 });
  expect(engine.bufferOptions).toEqual({ minBufferForPlayback: 1, preferredForwardBufferDuration: 4 });
  become('readyToPlay', false);
  player.play();
  expect(engine.bufferOptions).toMatchObject({ preferredForwardBufferDuration: 20 });
  heard();
  end();
  expect(heard()).toEqual([]);
});
