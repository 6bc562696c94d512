/** All times are seconds. */
export type PlayerEvent =
  /** Once, when it can start. `length` is 0 where nobody knows it. */
  | { type: 'ready'; length: number }
  /** About four times a second while it plays. */
  | { type: 'time'; at: number }
  | { type: 'seek'; at: number }
  /** A wait for data is no pause. */
  | { type: 'playing'; isPlaying: boolean }
  /** It has nothing to play until more is loaded, or goes on. Where a loop begins anew that is over at once. */
  | { type: 'waiting'; isWaiting: boolean }
  | { type: 'end' }
  | { type: 'failure' };

export interface PlayerOptions {
  /** Begins anew at its end, which is then no "end". */
  loop?: boolean;
  muted?: boolean;
  /** How much it loads before it is told to play, in seconds; a browser decides that by itself. */
  ahead?: number;
  /** Spares a film whose place nobody shows its "time" events. */
  quiet?: boolean;
  /** For files that do not tell their own, as recordings. */
  length?: number;
}

/** A film or a recording with a clock. It lives apart from the `PlayerView` that shows it. */
export interface Player {
  /** A browser may refuse to start by itself, unless it is muted. That is no failure: no "playing" follows. */
  play: () => void;
  pause: () => void;
  seek: (at: number) => void;
  mute: (isMuted: boolean) => void;
  /** Nothing is heard of it afterwards. */
  close: () => void;
}

export type OpenPlayer = (
  url: string,
  onEvent: (event: PlayerEvent) => void,
  options?: PlayerOptions,
) => Player;
