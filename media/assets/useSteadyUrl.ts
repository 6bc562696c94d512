import { useState } from 'react';

/**
 * The address of what is shown stays while its frame is in sight: each look-up signs a new one, and a film would begin
 * again. One that was saved long ago may have run out, and serves only until the next comes.
 */
export function useSteadyUrl(id: string, known: string | null, isStale: boolean) {
  const fresh = isStale ? null : known;
  const [held, setHeld] = useState({ id, url: fresh });
  const isHeld = held.id === id && held.url !== null;
  if (held.id !== id || (!isHeld && fresh)) setHeld({ id, url: fresh });
  return isHeld ? held.url : known;
}
