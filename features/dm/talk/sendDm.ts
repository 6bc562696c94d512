import { hashKey, type QueryClient, type QueryKey } from '@tanstack/react-query';

import type { DmMessage, DmPage } from '@/contract/directMessage';
import { isUnclear } from '@/core/api/isUnclear';
import { holdEdit } from '@/core/cache/holdEdit';
import { sameAccount } from '@/core/cache/sessionOwner';
import { editMessages, withAnswer } from '@/core/realtime/dmRecords';
import { useAuth } from '@/core/session/useAuth';

import { lookOut } from '@/features/posts/writing/lookOut';

import { isCopyOf, saysTheSame } from './sendingDm';

interface Steps<Answer> {
  /** Puts the row into the chat; called again after every read, so twice must do no harm. */
  show: () => void;
  post: () => Promise<Answer>;
  settle: (answer: Answer) => void;
  /** Reads the chat past the cache. */
  read: () => Promise<DmPage>;
  /** Told when it has arrived after all, some time after it had failed. */
  onLate?: () => void;
}

/** Stored messages that a send has taken for its own: of two like ones, one may have failed. */
const claimed = new Set<string>();

/** Sends that got no answer and were not found either, each with the messages that its chat had before. */
const inDoubt = new Set<Doubt>();

interface Doubt {
  chat: string;
  row: DmMessage;
  before: Set<string>;
  /** The same words are on their way once more. */
  isLeaving?: boolean;
}

const doubtsIn = (key: QueryKey) =>
  [...inDoubt].filter(
    ({ chat, row }) =>
      chat === hashKey(key) && row.senderAccountId === useAuth.getState().session?.account.id,
  );

/** The credits that are missing may have paid for this very question: it is sent, and so looked for, before any are bought. */
export const hasPaidInDoubt = (key: QueryKey) => doubtsIn(key).some(({ row }) => row.kind === 'priority');

/**
 * Sends a message of either side, which shows from the first moment on. When it fails, only its own row goes and
 * the error is thrown. No answer is no refusal: it may be stored and paid for, so it is looked for first,
 * and again before the same words go out once more.
 */
export async function sendDm<Answer extends DmMessage>(
  client: QueryClient,
  key: QueryKey,
  row: DmMessage,
  { show, post, settle, read, onLate }: Steps<Answer>,
) {
  const isWriterHere = sameAccount();
  const listed = () => client.getQueryData<DmPage>(key)?.messages ?? [];
  const doubts = doubtsIn(key);
  const doubt = doubts.find((earlier) => saysTheSame(earlier.row, row));
  const before = doubt?.before ?? new Set(listed().map(({ id }) => id));
  const endDoubts = () => doubts.forEach((earlier) => inDoubt.delete(earlier));
  const copyIn = (messages: DmMessage[]) => {
    // What stands behind a known one is older: it was only loaded since.
    const known = messages.findIndex(({ id, sending }) => !sending && before.has(id));
    return messages
      .slice(0, known < 0 ? undefined : known)
      .findLast((other) => !before.has(other.id) && !claimed.has(other.id) && isCopyOf(row, other));
  };
  function place(stored: DmMessage) {
    claimed.add(stored.id);
    endDoubts();
    editMessages(client, key, (messages) => withAnswer(messages, row.id, { ...stored, fromMe: true }));
  }
  const readAgain = () => void client.invalidateQueries({ queryKey: key, exact: true });

  const release = holdEdit(client, key, () => {
    if (isWriterHere() && !copyIn(listed())) show();
  });
  let isPosted = false;
  if (doubt) doubt.isLeaving = true;
  try {
    const arrived = doubt && copyIn((await read()).messages);
    if (arrived) {
      release(false);
      if (isWriterHere()) place(arrived);
      return readAgain();
    }
    isPosted = true;
    const answer = await post();
    release(false);
    endDoubts();
    claimed.add(answer.id);
    settle(answer);
    // A read that began before would bring back the list and the balance as they were.
    if (client.isFetching({ queryKey: key, exact: true })) readAgain();
  } catch (error) {
    const fresh = isPosted && isUnclear(error) && isWriterHere() ? await read().catch(() => null) : null;
    release(false);
    if (!isWriterHere()) throw error;
    const stored = isUnclear(error) ? copyIn(fresh?.messages ?? listed()) : undefined;
    if (stored) place(stored);
    else editMessages(client, key, (messages) => messages.filter(({ id }) => id !== row.id));
    readAgain();
    if (stored) return;
    if (isPosted && !isUnclear(error)) endDoubts();
    else {
      const now: Doubt = doubt ?? { chat: hashKey(key), row, before };
      now.isLeaving = false;
      inDoubt.add(now);
      lookOut(client, key, () => {
        if (!inDoubt.has(now)) return true;
        const late = now.isLeaving ? undefined : copyIn(listed());
        if (!late) return false;
        claimed.add(late.id);
        inDoubt.delete(now);
        onLate?.();
        return true;
      });
    }
    throw error;
  }
}
