import type { GroupMessage } from '@/contract/groupMessage';
import { fieldsOf, oneOf, textOf } from '@/core/posts/payloadFields';
import { wordOf } from '@/features/cards/niche/wordOf';

export const quizIdOf = (payload: GroupMessage['payload']) => textOf(fieldsOf(payload?.quiz).testId);

/** Which card a post of a channel may be. "word" is a guess until its group is known. */
export function structureOf({ kind, payload, body, author }: GroupMessage) {
  if (kind === 'market_note') return kind;
  if (payload?.type === 'stream') return 'stream';
  if (payload?.type === kind) return oneOf(['itinerary', 'recipe', 'horoscope'], kind);
  return kind === 'text' && !payload && author.isStaff && !body?.includes('://') && wordOf(body)
    ? 'word'
    : undefined;
}
