import type { QueryClient } from '@tanstack/react-query';

import type { GroupFeedPage, GroupMessage, SentMessage } from '@/contract/groupMessage';
import { holdEdit } from '@/core/cache/holdEdit';
import { repeatAfterReads } from '@/core/cache/lateReads';
import { appendItem, findItem, patchItem, patchWhere, removeItem } from '@/core/cache/listEdits';
import { fetchFeedPage } from '@/core/queries/groupFeed';
import { feedKey, topicCountsKey } from '@/core/queries/keys';
import { withKeysOf } from '@/core/queries/readFeedAgain';
import { myRecordQuery } from '@/core/queries/studio';
import { feedRowKey, isFurtherBack, setPinned } from '@/core/realtime/postEdits';
import { isTempId } from '@/core/realtime/tempMessageId';

/** What a chat held before a message went out. */
export interface Before {
  /** My own messages with the same words. */
  alike: ReadonlySet<string>;
  /** When its newest message was published. */
  upTo: string;
}

/** Messages that the platform has named in an answer: none of them is the copy of another. */
const answered = new Set<string>();

/** So many pages are read to find out whether a message has arrived in a busy chat. */
const PAGES = 10;

/** What a topic is called, or which offer a card shows: they may have no other words. */
const namedIn = ({ kind, payload }: GroupMessage) =>
  kind === 'topic' ? payload?.title : (payload as { offer?: { id?: string } } | null)?.offer?.id;

export const wordsOf = (message: GroupMessage) => {
  const { kind, body, attachments, poll } = message;
  const files = attachments.map(({ assetId }) => assetId);
  return JSON.stringify([kind, body ?? '', files, poll?.question, namedIn(message)]);
};

/**
 * Shows a message that is on its way. Three things may settle it, in any order: the answer, its own live event and
 * a read of the list. Whichever they are, one row stays, under the key that it had from the start.
 */
export function showSending(client: QueryClient, communityId: string, row: GroupMessage, scheduled = false) {
  const { groupId } = row;
  const key = feedKey(groupId);
  const newest = () => client.getQueryData(key)?.pages[0];
  const isAlike = (other: GroupMessage) =>
    other.author.isMe && !isTempId(other.id) && wordsOf(other) === wordsOf(row);
  const alikeIn = ({ messages, scheduled: waiting = [] }: GroupFeedPage) =>
    [...messages, ...waiting].filter(isAlike);

  const opened = newest();
  const before: Before | undefined = opened && {
    alike: new Set(alikeIn(opened).map(({ id }) => id)),
    upTo: opened.messages.find(({ id }) => !isTempId(id))?.publishedAt ?? '',
  };
  /** The server's copy in a list that was read since; I may have said the same before. */
  const copyIn = (page: GroupFeedPage, known = before) =>
    known &&
    alikeIn(page).findLast(({ id, clientKey }) => !known.alike.has(id) && !clientKey && !answered.has(id));
  const isNewSince =
    ({ upTo }: Before) =>
    ({ publishedAt }: GroupMessage) =>
      !publishedAt || publishedAt > upTo;
  const settledRow = () =>
    newest()?.messages.find((other) => feedRowKey(other) === row.id && !isTempId(other.id));

  const show = () => {
    const page = newest();
    if (!page || page.messages.some((other) => feedRowKey(other) === row.id)) return;
    const copy = copyIn(page);
    if (copy) patchItem<GroupMessage>(client, key, copy.id, { clientKey: row.id });
    else appendItem(client, key, row, { field: 'messages' });
  };
  const release = scheduled ? () => undefined : holdEdit(client, key, show);

  const place = (message: GroupMessage) => {
    if (message.scheduledAt && !message.publishedAt)
      return appendItem(client, key, message, { field: 'scheduled' });
    const settled = { ...message, clientKey: row.id };
    const isOther = ({ id, clientKey }: GroupMessage) => clientKey === row.id && id !== message.id;
    patchWhere<GroupMessage>(client, key, isOther, { clientKey: undefined });
    const known = findItem<GroupMessage>(client, key, message.id);
    if (known) {
      removeItem(client, key, row.id);
      if (!known.clientKey) patchItem<GroupMessage>(client, key, message.id, { clientKey: row.id });
    } else if (isFurtherBack(client, message)) removeItem(client, key, row.id);
    else if (findItem(client, key, row.id)) patchItem(client, key, row.id, () => settled);
    else appendItem(client, key, settled, { field: 'messages' });
  };

  return {
    /** The server has it. */
    settle({ warning: _warning, blockedWord: _blockedWord, ...message }: SentMessage) {
      release(false);
      answered.add(message.id);
      // What came live since the answer was written is newer than the answer.
      patchItem<GroupMessage>(
        client,
        key,
        message.id,
        ({ reactions, reactionCount, commentCount, ...old }) => ({
          ...old,
          ...message,
          reactions,
          reactionCount,
          commentCount,
        }),
      );
      place(message);
      repeatAfterReads(client.getQueryCache(), key, () => place(message));
      if (message.pinnedAt && message.publishedAt) setPinned(client, groupId, message.id, true);
      if (message.kind === 'topic') void client.invalidateQueries({ queryKey: topicCountsKey(groupId) });
      // Only my record says who holds it.
      if (message.moderationStatus !== 'approved')
        void client.invalidateQueries({ queryKey: myRecordQuery(communityId).queryKey });
    },
    drop() {
      release(false);
      removeItem(client, key, row.id);
    },
    before,
    /** A message that stands in the chat and may be an earlier try of this one. */
    findCopy(known: Before) {
      const page = newest();
      const isNew = isNewSince(known);
      const isIt = (other: GroupMessage) =>
        isNew(other) && other.replyToId === row.replyToId && other.topicId === row.topicId;
      return page && copyIn({ ...page, messages: page.messages.filter(isIt) }, known);
    },
    /**
     * The message as the platform has it, when it has arrived though nobody said so, also at an earlier try. Throws
     * when that cannot be told.
     */
    async findStored(known = before) {
      if (!known) return settledRow();
      const fetchPage = (cursor?: string) =>
        fetchFeedPage(communityId, groupId, cursor).catch((error) => {
          // Its live event came meanwhile.
          if (settledRow()) return null;
          throw error;
        });
      let cursor: string | undefined;
      for (let pages = 0; pages < PAGES && !settledRow(); pages += 1) {
        const page = await fetchPage(cursor);
        if (!page || settledRow()) break;
        const messages = page.messages.filter(isNewSince(known));
        const copy = copyIn(withKeysOf(newest()?.messages ?? [], { ...page, messages }), known);
        if (copy || !page.nextBefore || messages.length < page.messages.length) return copy;
        cursor = page.nextBefore;
      }
      return settledRow();
    },
  };
}
