import { SaidError } from '@/core/api/SaidError';
import { activeLocale } from '@/core/locale/activeLocale';
import { stringsFor } from '@/strings/stringsFor';

import { bothChanged, type Texts } from './bothChanged';

/** Nothing was saved: a colleague has changed the same text meanwhile. `stands` is what they have written. */
export class ChangedMeanwhile extends SaidError {
  constructor(readonly stands: string) {
    const { changedMeanwhile, standsNow } = stringsFor(activeLocale()).forms;
    super(`${changedMeanwhile}\n\n${standsNow}: ${stands}`);
  }
}

export type OthersFirst = ReturnType<typeof createOthersFirst>;

/**
 * For a form that keeps one for as long as it is open, and asks it before each save: it refuses to write over a
 * colleague's words that nobody has read here. The next save keeps one's own.
 */
export function createOthersFirst() {
  let seen: Texts = {};
  return (now: Texts, edit: { opened: Texts; typed: Texts }) => {
    const others = bothChanged(now, { ...edit, seen });
    // One's own may arrive although this save fails.
    seen = { ...seen, ...(others ?? edit.typed) };
    if (!others) return;
    const { standsEmpty } = stringsFor(activeLocale()).forms;
    throw new ChangedMeanwhile(
      Object.values(others)
        .map((text) => text || standsEmpty)
        .join('\n\n'),
    );
  };
}
