import type { QueryClient, QueryKey } from '@tanstack/react-query';

import type { DmMessage, DmPage } from '@/contract/directMessage';
import { isUnclear } from '@/core/api/isUnclear';
import { holdEdit } from '@/core/cache/holdEdit';
import { sameAccount } from '@/core/cache/sessionOwner';
import { editMessages, withAnswer } from '@/core/realtime/dmRecords';

import { isCopyOf } from './sendingDm';

interface Steps<Answer> {
  /** Puts the row into the chat; called again after every read, so twice must do no harm. */
  show: () => void;
  post: () => Promise<Answer>;
  settle: (answer: Answer) => void;
  /** Reads the chat past the cache. */
  read: () => Promise<DmPage>;
}

/** Stored messages that a send has taken for its own: of two like ones, one may have failed. */
const claimed = new Set<string>();

/**
 * Sends a message of either side, which shows from the first moment on. When it fails, only its own row goes and
 * the error is thrown. No answer is no refusal: it may be stored and paid for, so it is looked for first.
 */
export async function sendDm<Answer extends DmMessage>(
  client: QueryClient,
  key: QueryKey,
  row: DmMessage,
  { show, post, settle, read }: Steps<Answer>,
) {
  const isWriterHere = sameAccount();
  const listed = () => client.getQueryData<DmPage>(key)?.messages ?? [];
  const before = new Set(listed().map(({ id }) => id));
  const copyIn = (messages: DmMessage[]) =>
    messages.findLast((other) => !before.has(other.id) && !claimed.has(other.id) && isCopyOf(row, other));
  const place = (stored: DmMessage) =>
    editMessages(client, key, (messages) => withAnswer(messages, row.id, { ...stored, fromMe: true }));
  const readAgain = () => void client.invalidateQueries({ queryKey: key, exact: true });

  const release = holdEdit(client, key, () => {
    if (isWriterHere() && !copyIn(listed())) show();
  });
  try {
    const answer = await post();
    release(false);
    claimed.add(answer.id);
    settle(answer);
    // A read that began before would bring back the list and the balance as they were.
    if (client.isFetching({ queryKey: key, exact: true })) readAgain();
  } catch (error) {
    const fresh = isUnclear(error) && isWriterHere() ? await read().catch(() => null) : null;
    release(false);
    if (!isWriterHere()) throw error;
    const stored = isUnclear(error) ? copyIn(fresh?.messages ?? listed()) : undefined;
    if (stored) {
      claimed.add(stored.id);
      place(stored);
    } else editMessages(client, key, (messages) => messages.filter(({ id }) => id !== row.id));
    readAgain();
    if (!stored) throw error;
  }
}
