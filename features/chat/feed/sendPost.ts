import type { QueryClient } from '@tanstack/react-query';

import type { GroupMessage, NewMessage, SentMessage } from '@/contract/groupMessage';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { isUnclear } from '@/core/api/isUnclear';
import { dropSteps } from '@/core/cache/dropAccount';
import { sameAccount } from '@/core/cache/sessionOwner';
import { feedKey } from '@/core/queries/keys';

import { type Before, showSending, wordsOf } from './showSending';

interface Steps {
  /** Asked before it goes out. */
  mayGoOut?: () => Promise<boolean>;
  /** The call, for a post that has an endpoint of its own. */
  send?: () => Promise<SentMessage>;
  /** Told why it did not arrive. */
  onFailed?: (error: Error) => void;
}

/** Posts without an answer that were not found either, each with what its chat held before. */
const inDoubt = new Map<string, Before>();

dropSteps.postsInDoubt = () => inDoubt.clear();

/**
 * Sends a post, which shows from the first moment on. Answers it with what the platform tells its sender, or null when
 * it was held back or has failed: then it is gone from the list.
 */
export async function sendPost(
  client: QueryClient,
  communityId: string,
  row: GroupMessage,
  body: NewMessage,
  { mayGoOut, send, onFailed }: Steps = {},
): Promise<SentMessage | null> {
  const { groupId } = row;
  const isWriterHere = sameAccount();
  const sending = showSending(client, communityId, row, Boolean(body.scheduledAt));
  if (mayGoOut && !((await mayGoOut()) && isWriterHere())) {
    sending.drop();
    return null;
  }
  const words = `${groupId} ${wordsOf(row)}`;
  const settleStored = (stored: GroupMessage) => {
    const told = { ...stored, warning: null, blockedWord: null };
    inDoubt.delete(words);
    sending.settle(told);
    return told;
  };
  const earlier = inDoubt.get(words);
  // Who sees the earlier one in the chat says the same once more.
  const isSeen = !sending.before || [...sending.before.alike].some((id) => !earlier?.alike.has(id));
  const doubt = isSeen ? undefined : earlier;
  try {
    // While nobody can tell whether it has arrived, it does not go out again.
    const arrived = doubt && (await sending.findStored(doubt));
    if (arrived) return settleStored(arrived);
    const answer = send
      ? await send()
      : await answerOf(
          api.POST('/v1/communities/{communityId}/groups/{groupId}/messages', {
            params: { path: { communityId, groupId } },
            body,
          }),
        );
    inDoubt.delete(words);
    sending.settle(answer);
    return answer;
  } catch (error) {
    if (!isWriterHere()) return null;
    const stored = isUnclear(error) ? await sending.findStored(doubt).catch(() => undefined) : undefined;
    if (stored) return settleStored(stored);
    if (isUnclear(error) && sending.before && !inDoubt.has(words)) inDoubt.set(words, sending.before);
    sending.drop();
    void client.invalidateQueries({ queryKey: feedKey(groupId) });
    onFailed?.(error as Error);
    return null;
  }
}
