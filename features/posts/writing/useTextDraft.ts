import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { accountNow } from '@/core/cache/sessionOwner';

import { readDraft, storedDraft, writeDraft } from './textDrafts';

/**
 * Saves what is typed in a field, and brings it back after a restart of the app. The field starts with
 * `readDraft(key)`; a field that starts blank would delete the remembered text.
 */
export function useTextDraft(key: string | undefined, text: string, setText: (text: string) => void) {
  const restored = useRef(false);
  const [writer] = useState(accountNow);

  const restore = useEffectEvent((draftKey: string, draft: string | null) => {
    if (!draft || text.trim()) return;
    writeDraft(draftKey, draft);
    setText(draft);
  });

  // The read is asked for before the blank text below removes what is stored.
  useEffect(() => {
    if (!key || restored.current) return;
    restored.current = true;
    if (!readDraft(key)) void storedDraft(key).then((draft) => restore(key, draft));
  }, [key]);

  useEffect(() => {
    // Fields empty themselves as their account leaves.
    if (key && accountNow() === writer) writeDraft(key, text);
  }, [key, text, writer]);
}
