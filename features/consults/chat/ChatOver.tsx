import { useUnanswered } from '@/core/writes/sendOnce';
import type { ComposerMessage } from '@/features/posts/writing/ComposerSubmit';
import { addToField, takeFromField } from '@/features/posts/writing/useTypedText';

import type { ChatViewProps } from './ChatViewProps';
import { consultChatQuery } from './consultChat';
import { Ended } from './Ended';
import { memberWordsKey } from './firstWords';
import { NotStarted } from './NotStarted';

/** What is left of a chat for the member: what it came to, or why there was none. */
export function ChatOver({ rateNow, ...props }: ChatViewProps & { rateNow: boolean }) {
  const { communityId, chat } = props;
  const wordsKey = memberWordsKey(communityId);
  // What was on its way when the app was closed is left to the next chat.
  useUnanswered(consultChatQuery(communityId, chat.session.id).queryKey, {
    giveBack: (message) => void addToField(wordsKey, (message as ComposerMessage).body),
    takeOut: (message) => void takeFromField(wordsKey, (message as ComposerMessage).body),
  });
  return chat.session.status === 'ended' ? <Ended {...props} rateNow={rateNow} /> : <NotStarted {...props} />;
}
