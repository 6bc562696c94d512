import type { QueryClient } from '@tanstack/react-query';

import type { GroupFeedPage, GroupMessage, SentMessage } from '@/contract/groupMessage';
import { holdEdit } from '@/core/cache/holdEdit';
import { repeatAfterReads } from '@/core/cache/lateReads';
import { appendItem, findItem, patchItem, patchWhere, removeItem } from '@/core/cache/listEdits';
import { fetchFeedPage } from '@/core/queries/groupFeed';
import { feedKey, topicCountsKey } from '@/core/queries/keys';
import { myRecordQuery } from '@/core/queries/studio';
import { feedRowKey, setPinned } from '@/core/realtime/postEdits';
import { isTempId } from '@/core/realtime/tempMessageId';

export const wordsOf = ({ kind, body, attachments, poll }: GroupMessage) =>
  JSON.stringify([kind, body ?? '', attachments.map(({ assetId }) => assetId), poll?.question]);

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

  const before: ReadonlySet<string> | undefined = newest() && new Set(alikeIn(newest()!).map(({ id }) => id));
  /** The server's copy in a list that was read since; I may have said the same before. */
  const copyIn = (page: GroupFeedPage, known = before) =>
    known && alikeIn(page).findLast(({ id, clientKey }) => !known.has(id) && !clientKey);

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
    } else if (findItem(client, key, row.id)) patchItem(client, key, row.id, () => settled);
    else appendItem(client, key, settled, { field: 'messages' });
  };

  return {
    /** The server has it. */
    settle({ warning: _warning, blockedWord: _blockedWord, ...message }: SentMessage) {
      release(false);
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
      if (message.pinnedAt) setPinned(client, groupId, message.id, true);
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
    /** After a failure without an answer: the message may have arrived all the same, also at an earlier try. */
    async findStored(known = before) {
      const settled = newest()?.messages.find((other) => feedRowKey(other) === row.id && !isTempId(other.id));
      if (settled || !known) return settled;
      const page = await fetchFeedPage(communityId, groupId).catch(() => null);
      return page ? copyIn(page, known) : undefined;
    },
  };
}
