/*
 * Copies an address and holds a flag that is true for 1800 ms after it worked.
 */
import { useEffect, useState } from 'react';

import { success } from '@/kit/feedback';
import { copyShareLink } from '@/media/sharing/copyShare';

const COPIED_FOR_MS = 1800;

/** Copies an address, and tells for a moment that it did. */
export function useCopy() {
  const [copied, setCopied] = useState(false);
  useEffect(() => {
    if (!copied) return undefined;
    const timer = setTimeout(() => setCopied(false), COPIED_FOR_MS);
    return () => clearTimeout(timer);
  }, [copied]);
  // A failed copy is swallowed and leaves the flag alone. A second copy within that time does not
  // restart the timer.
  const copy = (url: string) =>
    copyShareLink(url).then(
      () => {
        success();
        setCopied(true);
      },
      () => undefined,
    );
  return [copied, copy] as const;
}
