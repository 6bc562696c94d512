/*
 * Keeps the copied flag for one address in the caller's own state, next to the two actions.
 */
import { useState } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { copyShareLink } from '@/media/sharing/copyShare';
import { shareOrCopy } from '@/media/sharing/shareOrCopy';

const COPIED_FOR_MS = 4000;

/** Copies and shares the address of a page; both do nothing while there is none. */
export function usePageLink(url: string | null, onCopied?: (share: () => void) => void) {
  const { profile } = useStrings();
  const [copied, setCopied] = useState(false);
  const share = () => {
    if (url) void shareOrCopy({ message: profile.shareMine(url), url }).catch(() => undefined);
  };
  // The flag and the listener wait for the copy to succeed; a failure shows no tick, and its error
  // ends in the wrapper returned below.
  const copy = async () => {
    if (!url) return;
    await copyShareLink(url);
    setCopied(true);
    setTimeout(() => setCopied(false), COPIED_FOR_MS);
    onCopied?.(share);
  };
  return [copied, () => void copy().catch(() => undefined), share] as const;
}
