import type { QueryClient } from '@tanstack/react-query';

import type { GroupMessage, NewMessage, SentMessage } from '@/contract/groupMessage';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { isUnclear } from '@/core/api/isUnclear';
import { dropSteps } from '@/core/cache/dropAccount';
import { sameAccount } from '@/core/cache/sessionOwner';
import { feedKey } from '@/core/queries/keys';
import { lookOut } from '@/features/posts/writing/lookOut';

import { type Before, showSending, wordsOf } from './showSending';

interface Steps {
  /** Asked before it goes out. */
  mayGoOut?: () => Promise<boolean>;
  /** The call, for a post that has an endpoint of its own. */
  send?: () => Promise<SentMessage>;
  /** Told why it did not arrive. */
  onFailed?: (error: Error) => void;
  /** Told when it has arrived after all, some time after it had failed. */
  onLate?: () => void;
}

interface Doubt {
  /** What the chat held before the first try. */
  before: Before;
}

/** Posts without an answer that were not found either, by their words. */
const inDoubt = new Map<string, Doubt>();

/** The words that are on their way: while they are, nobody can tell which try a new message is. */
const leaving = new Set<string>();

dropSteps.postsInDoubt = () => {
  inDoubt.clear();
  leaving.clear();
};

/**
 * Sends a post, which shows from the first moment on. Answers it with what the platform tells its sender, or null when
 * it was held back or has failed: then it is gone from the list.
 */
export async function sendPost(
  client: QueryClient,
  communityId: string,
  row: GroupMessage,
  body: NewMessage,
  { mayGoOut, send, onFailed, onLate }: Steps = {},
): Promise<SentMessage | null> {
  const { groupId } = row;
  const isWriterHere = sameAccount();
  const sending = showSending(client, communityId, row, Boolean(body.scheduledAt));
  if (mayGoOut && !((await mayGoOut()) && isWriterHere())) {
    sending.drop();
    return null;
  }
  const words = `${groupId} ${wordsOf(row)}`;
  const settle = (stored: SentMessage) => {
    inDoubt.delete(words);
    sending.settle(stored);
    leaving.delete(words);
    return stored;
  };
  const settleStored = (stored: GroupMessage) => settle({ ...stored, warning: null, blockedWord: null });
  const earlier = inDoubt.get(words);
  // Who sees the earlier one in the chat says the same once more.
  const isSeen = !sending.before || [...sending.before.alike].some((id) => !earlier?.before.alike.has(id));
  const doubt = isSeen ? undefined : earlier;
  leaving.add(words);
  try {
    // While nobody can tell whether it has arrived, it does not go out again.
    const arrived = doubt && (await sending.findStored(doubt.before));
    if (arrived) return settleStored(arrived);
    return settle(
      send
        ? await send()
        : await answerOf(
            api.POST('/v1/communities/{communityId}/groups/{groupId}/messages', {
              params: { path: { communityId, groupId } },
              body,
            }),
          ),
    );
  } catch (error) {
    if (!isWriterHere()) {
      sending.drop();
      return null;
    }
    const stored = isUnclear(error)
      ? await sending.findStored(doubt?.before).catch(() => undefined)
      : undefined;
    if (stored) return settleStored(stored);
    leaving.delete(words);
    sending.drop();
    if (isUnclear(error) && sending.before) {
      const now: Doubt = { before: inDoubt.get(words)?.before ?? sending.before };
      inDoubt.set(words, now);
      lookOut(client, feedKey(groupId), () => {
        if (leaving.has(words) || !sending.findCopy(now.before)) return false;
        // Only the newest try empties the field.
        if (inDoubt.get(words) === now) {
          inDoubt.delete(words);
          onLate?.();
        }
        return true;
      });
    }
    void client.invalidateQueries({ queryKey: feedKey(groupId) });
    onFailed?.(error as Error);
    return null;
  }
}
