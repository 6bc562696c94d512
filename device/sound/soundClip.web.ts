export interface SoundClip {
  play: () => void;
  toStart: () => Promise<void>;
}

/** A short sound of the app's own. A page that nobody has touched yet stays silent. */
export function soundClip(source: number, volume: number): SoundClip {
  const player = new Audio(String((source as unknown as { uri?: string }).uri ?? source));
  player.volume = volume;
  return {
    play: () => void player.play().catch(() => undefined),
    toStart: async () => {
      player.currentTime = 0;
    },
  };
}
