import type { GroupMessage } from '@/contract/groupMessage';
import { fieldsOf, oneOf, textOf } from '@/core/posts/payloadFields';
import { wordOf } from '@/features/cards/niche/wordOf';

export const quizIdOf = (payload: GroupMessage['payload']) => textOf(fieldsOf(payload?.quiz).testId);

/** With a recording, or pinned beside a photo. Other photos have captions that only look like a word. */
const mayBeWord = ({ kind, attachments, pinnedAt }: GroupMessage) =>
  kind === 'text' ||
  (kind === 'media' && (pinnedAt !== null || attachments.some((file) => file.kind === 'audio')));

/** Which card a post of a channel may be. "word" is a guess until its group is known. */
export function structureOf(post: GroupMessage) {
  const { kind, payload, body, author } = post;
  if (kind === 'market_note') return kind;
  if (payload?.type === 'stream') return 'stream';
  if (payload?.type === kind) return oneOf(['itinerary', 'recipe', 'horoscope'], kind);
  return mayBeWord(post) && !payload && author.isStaff && !body?.includes('://') && wordOf(body)
    ? 'word'
    : undefined;
}
