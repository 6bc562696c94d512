import { useState } from 'react';

import { addressIn } from '@/features/cards/links/postLink';
import { isWebLink, linkToSave } from '@/kit/richText/webLinks';

/** The link card of a post: the address typed for it, else the first in its text that was not taken away. */
export function usePostLink(text: string) {
  /** Null while its field is closed. */
  const [typed, setTyped] = useState<string | null>(null);
  const [removed, setRemoved] = useState<string | null>(null);
  const found = addressIn(text);
  const url = linkToSave(typed) ?? (found === removed ? null : linkToSave(found));
  return {
    url,
    typed,
    setTyped,
    isWrong: Boolean(typed?.trim()) && !isWebLink(typed),
    remove() {
      setTyped(null);
      setRemoved(found ?? null);
    },
  };
}

export type PostLink = ReturnType<typeof usePostLink>;
