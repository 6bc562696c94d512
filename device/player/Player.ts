/** All times are seconds. */
export type PlayerEvent =
  /** Once, when it can start. `length` is 0 where the file does not say. */
  | { type: 'ready'; length: number }
  /** About four times a second while it plays. */
  | { type: 'time'; at: number }
  | { type: 'seek'; at: number }
  | { type: 'playing'; isPlaying: boolean }
  | { type: 'end' }
  | { type: 'failure' };

/** A film or a recording with a clock. It lives apart from the `PlayerView` that shows it. */
export interface Player {
  /** A browser may refuse to start by itself. That is no failure: no "playing" follows. */
  play: () => void;
  pause: () => void;
  seek: (at: number) => void;
  /** Nothing is heard of it afterwards. */
  close: () => void;
}

export type OpenPlayer = (url: string, onEvent: (event: PlayerEvent) => void) => Player;
