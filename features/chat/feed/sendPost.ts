import type { QueryClient } from '@tanstack/react-query';

import type { GroupMessage, NewMessage, SentMessage } from '@/contract/groupMessage';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { isUnclear } from '@/core/api/isUnclear';
import { dropSteps } from '@/core/cache/dropAccount';
import { sameAccount } from '@/core/cache/sessionOwner';
import { feedKey } from '@/core/queries/keys';
import { feedActions } from '@/features/posts/actions/feedActions';
import { isSameTry } from '@/features/posts/writing/isSameTry';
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
  /** How many of its tries may still arrive. */
  tries: number;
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
  const lookForCopy = (before: Before, use: (copy: GroupMessage) => boolean) =>
    lookOut(client, feedKey(groupId), () => {
      const copy = !leaving.has(words) && sending.findCopy(before);
      return copy ? use(copy) : false;
    });
  /** Its words are there. Earlier tries that arrive only now would say them once more. */
  function takeAwayLateOnes({ before }: Doubt, tries: number, stored: GroupMessage) {
    let left = tries;
    if (!left) return;
    const known = { ...before, alike: new Set(before.alike) };
    lookForCopy(known, (copy) => {
      const { id, reactionCount, commentCount } = copy;
      known.alike.add(id);
      if (!isSameTry(copy, stored)) return false;
      left -= 1;
      if (!reactionCount && !commentCount)
        queueMicrotask(() => void feedActions(client, communityId, groupId).remove(id));
      return !left;
    });
  }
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
    if (arrived) {
      const told = settleStored(arrived);
      takeAwayLateOnes(doubt, doubt.tries - 1, told);
      return told;
    }
    const answer = settle(
      send
        ? await send()
        : await answerOf(
            api.POST('/v1/communities/{communityId}/groups/{groupId}/messages', {
              params: { path: { communityId, groupId } },
              body,
            }),
          ),
    );
    if (doubt) takeAwayLateOnes(doubt, doubt.tries, answer);
    return answer;
  } catch (error) {
    if (!isWriterHere()) return null;
    const stored = isUnclear(error)
      ? await sending.findStored(doubt?.before).catch(() => undefined)
      : undefined;
    if (stored) {
      const told = settleStored(stored);
      if (doubt) takeAwayLateOnes(doubt, doubt.tries, told);
      return told;
    }
    leaving.delete(words);
    sending.drop();
    if (isUnclear(error) && sending.before) {
      const { before, tries } = inDoubt.get(words) ?? { before: sending.before, tries: 0 };
      const now: Doubt = { before, tries: tries + 1 };
      inDoubt.set(words, now);
      lookForCopy(before, (copy) => {
        if (inDoubt.get(words) !== now) return true;
        inDoubt.delete(words);
        const known = { ...before, alike: new Set([...before.alike, copy.id]) };
        takeAwayLateOnes({ ...now, before: known }, tries, copy);
        onLate?.();
        return true;
      });
    }
    void client.invalidateQueries({ queryKey: feedKey(groupId) });
    onFailed?.(error as Error);
    return null;
  }
}
