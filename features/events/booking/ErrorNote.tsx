import { useEffect } from 'react';

import { Note } from '@/kit/cards/Note';
import { showToast } from '@/kit/dialogs/showToast';

/** The note may lie outside the display, far from the button in the bar: a toast says it there, too. */
export function ErrorNote({ text }: { text: string | null }) {
  useEffect(() => {
    if (text) showToast(text, { tone: 'failed' });
  }, [text]);
  return text ? <Note tone="red" icon="alert-circle" text={text} /> : null;
}
