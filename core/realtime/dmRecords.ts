import type { QueryClient, QueryKey } from '@tanstack/react-query';
import type { DmMessage } from '@/contract/directMessage';
import { editAnswer } from '@/core/cache/listEdits';
import { inboxListKey, chatStorageKey, inboxThreadKey, dmKey, myDmThreadsKey } from '@/core/queries/keys';

interface WithMessages {
  messages: DmMessage[];
}

export const editMessages = (
  client: QueryClient,
  key: QueryKey,
  edit: (messages: DmMessage[]) => DmMessage[],
) =>
  editAnswer<WithMessages>(client, key, (record) => {
    const messages = edit(record.messages);
    return messages === record.messages ? record : { ...record, messages };
  });

export const withMessage = (messages: DmMessage[], message: DmMessage) =>
  messages.some(({ id }) => id === message.id) ? messages : [message, ...messages];

/** The answer of a send takes the place of the temporary row, or of itself when it came live before. */
export function withAnswer(messages: DmMessage[], tempId: string, stored: DmMessage) {
  const place = messages.some(({ id }) => id === stored.id) ? stored.id : tempId;
  const settled = messages
    .filter(({ id }) => id !== tempId || id === place)
    .map((message) => (message.id === place ? stored : message));
  return withMessage(settled, stored);
}

export const withChange = (messages: DmMessage[], id: string, change: (message: DmMessage) => DmMessage) =>
  messages.map((message) => (message.id === id ? change(message) : message));

/** The member's chat, and the creator's thread where its id is known: both show the same messages. */
export function editBothSides(
  client: QueryClient,
  communityId: string,
  threadId: string | null | undefined,
  edit: (messages: DmMessage[]) => DmMessage[],
) {
  editMessages(client, dmKey(communityId), edit);
  if (threadId) editMessages(client, inboxThreadKey(communityId, threadId), edit);
}

export function readAgain(client: QueryClient, ...keys: QueryKey[]) {
  for (const queryKey of keys) void client.invalidateQueries({ queryKey });
}

/** Takes a message out of every cached record. */
export function dropDmMessage(
  client: QueryClient,
  communityId: string,
  threadId: string | null | undefined,
  messageId: string,
) {
  editBothSides(client, communityId, threadId, (messages) => messages.filter(({ id }) => id !== messageId));
  readAgain(client, myDmThreadsKey, inboxListKey(communityId));
}

/** The row stays, without its words and files. */
export function markDmDeleted(
  client: QueryClient,
  communityId: string,
  threadId: string | null | undefined,
  messageId: string,
) {
  editBothSides(client, communityId, threadId, (messages) =>
    withChange(messages, messageId, (row) => ({ ...row, deleted: true, body: null, attachments: [] })),
  );
  readAgain(client, myDmThreadsKey, inboxListKey(communityId), chatStorageKey(communityId));
}
