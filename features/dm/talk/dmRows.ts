import type { DmMessage } from '@/contract/directMessage';
import { CHAT_GAPS } from '@/features/chat/look/chatGaps';
import { chatRuns, type DayWords } from '@/features/chat/look/chatRuns';

import { isCopyOf } from './sendingDm';

/** A message at its place in the list. */
export interface DmRow {
  item: DmMessage;
  stamp: string | null;
  firstStamp: boolean;
  runLast: boolean;
  gap: number;
  isNewest: boolean;
}

/** A message often comes back live before its send is answered; it must not stand twice meanwhile. */
function withoutDoubles(newestFirst: readonly DmMessage[]) {
  const copies = new Set<DmMessage>();
  return newestFirst.filter((row, at) => {
    if (!row.sending) return true;
    const copy = newestFirst.slice(0, at).find((newer) => !copies.has(newer) && isCopyOf(row, newer));
    if (copy) copies.add(copy);
    return !copy;
  });
}

/** Oldest first. A paid question stands alone, as its pill follows it. */
export function dmRows(newestFirst: readonly DmMessage[], words: DayWords, now?: number): DmRow[] {
  const messages = withoutDoubles(newestFirst).toReversed();
  const runs = chatRuns(
    messages.map(({ id, createdAt, fromMe = false, kind }) => ({
      id,
      at: createdAt,
      who: String(fromMe),
      mine: fromMe,
      joins: kind !== 'priority',
    })),
    words,
    CHAT_GAPS,
    now,
    true,
  );
  return messages.map((item, at) => {
    const { stamp = null, last = true, gap = 0 } = runs.get(item.id) ?? {};
    return { item, stamp, firstStamp: at === 0, runLast: last, gap, isNewest: at === messages.length - 1 };
  });
}
