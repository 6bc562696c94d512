/*
 * Changes messages in the cached lists and on the server. Most actions go through attempt, which
 * shows the edit while the call runs and undoes just that edit if it fails; change waits for the
 * server's answer instead. Edits go to the list under key and, through patch, to the message's own
 * thread page as well. Failures reach onFailed and come back as false, so callers need no catch.
 */
import type { QueryClient, QueryKey } from '@tanstack/react-query';

import type { GroupMessage, MessageChanges } from '@/contract/groupMessage';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { holdEdit } from '@/core/cache/holdEdit';
import {
  appendItem,
  editAnswer,
  findItem,
  patchItem,
  patchWhere,
  removeItem,
  type RowPatch,
} from '@/core/cache/listEdits';
import { momentNow } from '@/core/clock/platformTime';
import { feedKey, postThreadKey, topicCountsKey } from '@/core/queries/keys';
import { myRecordQuery } from '@/core/queries/studio';
import { applyVote, dropQuotes, setPinned, toggleReaction } from '@/core/realtime/postEdits';

import { setReaction } from '../reactions/setReaction';

/**
 * Both the path for the typed API calls and the stem for the longer ones, such as pin and hide.
 */
const MESSAGE = '/v1/communities/{communityId}/groups/{groupId}/messages/{messageId}';

/**
 * What people do to the messages of a feed, or of the list under another key, such as a post's comments. Each
 * answers whether the server took it. A refused change is taken back from its own message alone, so that nothing
 * that came meanwhile is lost.
 */
export function feedActions(
  client: QueryClient,
  communityId: string,
  groupId: string,
  onFailed?: (error: Error) => void,
  key: QueryKey = feedKey(groupId),
) {
  const at = (messageId: string) => ({ params: { path: { communityId, groupId, messageId } } });
  /** Also a post that only its own page holds. */
  const find = (messageId: string) =>
    findItem<GroupMessage>(client, key, messageId) ?? client.getQueryData(postThreadKey(groupId, messageId));

  // The list and the thread page hold separate copies of a message, so both get the edit. An edit
  // is either a function of the row or a set of fields laid over it.
  function patch(messageId: string, edit: RowPatch<GroupMessage>) {
    patchItem<GroupMessage>(client, key, messageId, edit);
    editAnswer(client, postThreadKey(groupId, messageId), (row) =>
      typeof edit === 'function' ? edit(row) : { ...row, ...edit },
    );
  }

  // The order matters on failure: the hold is released as refused, then undo restores the old
  // values, and the reread corrects whatever the undo could not know.
  async function attempt(call: () => Promise<unknown>, edit: () => void, undo: () => void) {
    const release = holdEdit(client, key, edit);
    try {
      await call();
      release(true);
      return true;
    } catch (error) {
      release(false);
      undo();
      void client.invalidateQueries({ queryKey: key });
      onFailed?.(error as Error);
      return false;
    }
  }

  /** Adds my emoji, or takes it back. */
  function react(messageId: string, emoji: string) {
    // Decided once at the press, so call, edit and undo agree. A message that is not found counts
    // as having no reaction of mine, so the emoji is added.
    const wanted = !find(messageId)?.myReactions.includes(emoji);
    // A row already in the wanted state is returned untouched. Without that check, a reaction that
    // had already arrived by another way would be toggled off again.
    const turn = (on: boolean) => () =>
      patch(messageId, (row) => (row.myReactions.includes(emoji) === on ? row : toggleReaction(row, emoji)));
    const call = () => setReaction({ communityId, groupId, messageId }, emoji, wanted);
    return attempt(call, turn(wanted), turn(!wanted));
  }

  function vote(messageId: string, optionIndex: number) {
    // Kept from before the vote, as the undo puts the whole poll back rather than counting
    // backwards.
    const poll = find(messageId)?.poll;
    return attempt(
      () => answerOf(api.POST(`${MESSAGE}/poll/vote`, { ...at(messageId), body: { optionIndex } })),
      () => patch(messageId, (row) => applyVote(row, optionIndex)),
      () => patch(messageId, { poll }),
    );
  }

  // Only topics have counts to reread; other kinds, and a message that was not found, do nothing.
  const readTopicsAgain = (message: Pick<GroupMessage, 'kind'> | undefined) =>
    message?.kind === 'topic' && void client.invalidateQueries({ queryKey: topicCountsKey(groupId) });

  /** Also cancels a post that waits for its time. */
  async function remove(messageId: string) {
    // Read before the removal, because both the undo and the topic counts need the row afterwards.
    const row = find(messageId);
    // A message without publishedAt belongs to the scheduled ones, so a refused removal puts it
    // back there.
    const field = row?.publishedAt ? 'messages' : 'scheduled';
    const isTaken = await attempt(
      () => answerOf(api.DELETE(MESSAGE, at(messageId))),
      () => removeItem(client, key, messageId),
      () => row && appendItem(client, key, row, { field }),
    );
    if (isTaken) readTopicsAgain(row);
    return isTaken;
  }

  async function pin({ id, pinnedAt, pinKind }: GroupMessage, pinned: boolean) {
    // Serves as edit and undo. Turning on keeps an earlier pinnedAt and pinKind, so a refused
    // unpin gets its own values back; a message without them gets the present moment and 'manual'.
    const turn = (on: boolean) => () => {
      setPinned(client, groupId, id, on);
      patch(id, {
        pinnedAt: on ? (pinnedAt ?? momentNow()) : null,
        pinKind: on ? (pinKind ?? 'manual') : null,
      });
    };
    const call = () => answerOf(api.POST(`${MESSAGE}/pin`, { ...at(id), body: { pinned } }));
    const isTaken = await attempt(call, turn(pinned), turn(!pinned));
    // A chat that has not read so far back learns of the pin by reading again.
    const isKnown = findItem(client, feedKey(groupId), id);
    if (isTaken && !isKnown) void client.invalidateQueries({ queryKey: feedKey(groupId) });
    return isTaken;
  }

  function archive({ id, archiveAt }: GroupMessage, archived: boolean) {
    // The same object is sent to the server and laid over the row, so both carry one moment. The
    // undo returns to the archiveAt that the message came with.
    const changes = { archiveAt: archived ? momentNow() : null };
    return attempt(
      () => answerOf(api.PATCH(MESSAGE, { ...at(id), body: changes })),
      () => patch(id, changes),
      () => patch(id, { archiveAt }),
    );
  }

  /** Takes a message out of my own view; what answers it says that it is gone. */
  function hide(message: GroupMessage) {
    const { id, parentId, author, body } = message;
    // Rebuilt from the message itself, since the edit drops the quotes and a refusal has to
    // restore them.
    const quote = { id, name: author.displayName ?? author.alias, snippet: body, deleted: false };
    // Does nothing for a message without a parent. The count stops at 0, so a stale count cannot
    // turn negative.
    const countComments = (by: number) =>
      parentId &&
      patchItem<GroupMessage>(client, feedKey(groupId), parentId, (post) => ({
        ...post,
        commentCount: Math.max(0, post.commentCount + by),
      }));
    const answers = ({ replyToId }: GroupMessage) => replyToId === id;
    // Changed in the feed, where the parent post is, even when key is the list of its comments. It
    // runs once, outside the edit given to attempt; the undo adds the one back.
    countComments(-1);
    return attempt(
      () => answerOf(api.POST(`${MESSAGE}/hide`, at(id))),
      () => {
        removeItem(client, key, id);
        dropQuotes(client, key, id);
      },
      () => {
        // Restores all three traces: the parent's count, the message itself, and the quote in the
        // messages that answer it.
        countComments(1);
        appendItem(client, key, message, { field: 'messages' });
        patchWhere<GroupMessage>(client, key, answers, { replyTo: quote });
      },
    );
  }

  /** Shows after the answer; a post whose time is now goes out. */
  async function change(messageId: string, changes: MessageChanges) {
    try {
      const message = await answerOf(api.PATCH(MESSAGE, { ...at(messageId), body: changes }));
      // A message that is now published must leave the scheduled ones before the lookup below, or
      // it would be found and patched there instead of joining the messages.
      if (message.publishedAt) removeItem(client, key, messageId, { field: 'scheduled' });
      const field = message.publishedAt ? 'messages' : 'scheduled';
      // A row still held is patched in place; one that is not found is added to the messages or to
      // the scheduled ones.
      if (find(messageId)) patch(messageId, message);
      else appendItem(client, key, message, { field });
      readTopicsAgain(message);
      // My own message without approval also touches my record in this community, so that is read
      // again.
      if (message.author.isMe && message.moderationStatus !== 'approved')
        void client.invalidateQueries({ queryKey: myRecordQuery(communityId).queryKey });
      return true;
    } catch (error) {
      onFailed?.(error as Error);
      return false;
    }
  }

  return { react, vote, remove, pin, archive, hide, change };
}
