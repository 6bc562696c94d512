import { useEffect, useState } from 'react';

import { readDraft, storedDraft } from '@/features/posts/writing/textDrafts';

/** Words for a composer that is there: they follow its stored draft, and are not added to it a second time. */
export function usePrefill(draftKey: string, words: string | undefined) {
  const [prefill, setPrefill] = useState<{ text: string; at: number }>();
  useEffect(() => {
    if (!words) return;
    void storedDraft(draftKey).then(
      () => readDraft(draftKey).includes(words.trim()) || setPrefill({ text: words, at: Date.now() }),
    );
  }, [draftKey, words]);
  return prefill;
}
