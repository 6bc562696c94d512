interface Holder {
  id: string;
  pause: () => void;
}

/** The one medium that plays. */
let holder: Holder | null = null;

function silence(medium: Holder | null) {
  try {
    medium?.pause();
  } catch {
    // A player that is gone is silent.
  }
}

/** Called before a medium starts: whatever else plays is paused. */
export function claimPlayback(id: string, pause: () => void) {
  if (holder?.id !== id) silence(holder);
  holder = { id, pause };
}

export function releasePlayback(id: string) {
  if (holder?.id === id) holder = null;
}

export function stopAllPlayback() {
  const medium = holder;
  holder = null;
  silence(medium);
}
